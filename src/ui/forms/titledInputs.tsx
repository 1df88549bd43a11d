import { FormLineInput, type FormLineInputProps } from './FormLineInput'
import { FormTextInput, type FormTextInputProps } from './FormTextInput'
import { TitledField, type TitledFieldProps } from './TitledField'

type TitleOptions = Partial<Pick<TitledFieldProps, 'title' | 'titleStyle' | 'required' | 'gap' | 'titleTrailing'>>

/** Makes an input that can have a title. Without one, the input stands alone. */
function titled<P extends TitleOptions>(input: (props: Omit<P, keyof TitleOptions>) => React.ReactNode) {
  return ({ title, titleStyle, required = true, gap, titleTrailing, ...field }: P) => {
    const content = input(field)
    if (!title) return content
    return (
      <TitledField title={title} titleStyle={titleStyle} required={required} gap={gap} titleTrailing={titleTrailing}>
        {content}
      </TitledField>
    )
  }
}

export const TitledLineInput = titled<FormLineInputProps & TitleOptions>((field) => <FormLineInput {...field} />)

/** A tall box that unfolds to twice its height. */
export const TitledTextArea = titled<FormTextInputProps & TitleOptions>((field) => (
  <FormTextInput showExpandButton showCounter {...field} />
))
