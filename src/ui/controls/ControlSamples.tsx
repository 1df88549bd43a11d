import { useState } from 'react'
import { Sample } from '../kitPage/Sample'
import { AppButton } from './AppButton'
import { AssetImage } from './AssetImage'
import { IconButton } from './IconButton'
import { SegmentedSwitch } from './SegmentedSwitch'
import { SelectableChip } from './SelectableChip'
import { CheckControl, RadioControl, SwitchControl } from './SelectableControl'

const moods = ['All', 'Adventure', 'Mystery', 'Comedy', 'A very long label that has to end somewhere on a small screen']
const states = [
  { selected: true, enabled: true },
  { selected: false, enabled: true },
  { selected: true, enabled: false },
  { selected: false, enabled: false },
]
const ignore = () => {}

export default function ControlSamples() {
  const [mood, setMood] = useState(0)
  const [tab, setTab] = useState(0)
  const [on, setOn] = useState(true)
  return (
    <>
      <Sample title="Buttons">
        <AppButton label="Start the adventure" onPressed={ignore} />
        <AppButton label="Not yet" onPressed={ignore} disabled />
        <AppButton label="A label that is far too long for the button that it stands on" width={200} height={36} onPressed={ignore} />
      </Sample>
      <Sample title="Icons" row>
        <IconButton icon="assets/images/common/add.png" label="Add" onPressed={ignore} />
        <IconButton icon="assets/images/icons/icon_close.png" label="Close" tint="accentText" onPressed={ignore} />
        <IconButton icon="assets/images/icons/icon_close.png" label="Close" disabled />
        <AssetImage name="assets/images/common/search_grey.png" size={20} />
      </Sample>
      <Sample title="Radio, check and switch: on, off, and both disabled" row>
        {states.map((state, index) => (
          <RadioControl key={`r${index.toString()}`} {...state} size={20} label="Radio" onChanged={ignore} />
        ))}
        {states.map((state, index) => (
          <CheckControl key={`c${index.toString()}`} {...state} size={20} label="Check" onChanged={ignore} />
        ))}
        {states.map((state, index) => (
          <SwitchControl key={`s${index.toString()}`} {...state} label="Switch" onChanged={ignore} />
        ))}
        <SwitchControl selected={on} label="Live" onChanged={setOn} />
      </Sample>
      <Sample title="Chips" row>
        {moods.map((label, index) => (
          <SelectableChip key={label} label={label} selected={index === mood} selectedColor="accent" onTap={() => setMood(index)} />
        ))}
      </Sample>
      <Sample title="Segments">
        <SegmentedSwitch labels={['Characters', 'World books']} selected={tab} onSelected={setTab} />
      </Sample>
    </>
  )
}
