import { observableRef } from 'mobx'
import { PaintStyle, PaintStyleLabel } from '../../records/imageJobs'
import { apiGet, apiPath } from '../../service/api/ApiService'
import { listOfRecords, optionalRecordOf } from '../../service/api/envelope'
import type { Query } from '../../service/api/request'
import { showToast } from '../../ui/feedback/toast'

export const fetchPaintStyle = (id: string | undefined) => apiGet(apiPath`/v1/paint/style/${id}`, optionalRecordOf(PaintStyle))
export const fetchPaintStyles = (query?: Query) => apiGet('/v1/paint/style/list', listOfRecords(PaintStyle), query)
const fetchPaintStyleLabels = () => apiGet('/v1/paint/style/label/list', listOfRecords(PaintStyleLabel))

/** All styles and their labels. Screens show the last known ones at once and update them. */
class PaintStyles {
  @observableRef accessor all: readonly PaintStyle[] = []
  @observableRef accessor labels: readonly PaintStyleLabel[] = []

  async load() {
    const [styles, labels] = await Promise.all([fetchPaintStyles(), fetchPaintStyleLabels()])
    if (styles.data) this.all = styles.data
    if (labels.data) this.labels = labels.data
    const error = styles.error ?? labels.error
    if (error) showToast(error.message)
  }
}
export const paintStyles = new PaintStyles()

/** Removes the placeholders for the user's words, and empty parts, from a style's prompt. */
export function normalizeCommaList(text = ''): string {
  const pieces = text.trim().split(',')
  // biome-ignore lint/suspicious/noTemplateCurlyInString: the back end writes it so
  const kept = pieces.filter((piece) => piece && !piece.includes('${keyword}'))
  return kept.map((piece) => piece.trim()).join(',')
}
