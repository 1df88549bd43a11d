import { observer } from 'mobx-react-lite'
import { useController } from '../../kit/NavigatorView'
import { PageFrame } from '../../ui/controls/PageFrame'
import { CocCreationController } from './CocCreationController'
import { CocStepView } from './CocStepView'
import { stepText } from './facts'

export { CocCreationController }

/** One step by itself. */
export default observer(function CocStepPage() {
  const { step, card } = useController(CocCreationController)
  return (
    <PageFrame spokenTitle={stepText(step, 'title')}>
      <CocStepView step={step} card={card} />
    </PageFrame>
  )
})
