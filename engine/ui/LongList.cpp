/*
 * Shows a long list through a few rows under the scroll content. Arrange compares the scroll
 * offset with the rows' current entries, pads the Grid for the lines left out, and then refills
 * all rows or moves only those that went out of sight. The content's children must be rows alone,
 * since a child's index decides its entry.
 */
#include "engine/ui/LongList.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/ScrollBehaviour.h"
#include "engine/ui/Ui.h"

namespace Engine {

void LongList::SetCount(std::size_t value) {
    count = static_cast<int>(value);
    Arrange(true);
}

void LongList::Reveal(int entry) {
    revealed = entry;
    auto& scroll = *Owner().Get<ScrollArea>();
    const auto& grid = *scroll.content->Get<Grid>();
    const auto shape = grid.ShapeWithin(scroll.content->Get<Rect>()->LayoutSize().x);
    const float top = static_cast<float>(entry / shape.columns) * (shape.cell.y + grid.spacing.y);
    const float view = Owner().Get<Rect>()->LayoutSize().y;
    // Moves only if needed: with a view of 300, a cell of 100 and its top at 550, offsets from 350
    // to 550 stay, smaller ones become 350 and larger ones 550.
    ScrollBehaviour::MoveTo(scroll, std::min(top, std::max(scroll.Offset(), top + shape.cell.y - view)));
    Arrange(false);
}

void LongList::RevealSoon(int entry) {
    AfterReal(0.05f, [this, entry] { Reveal(entry); });
}

void LongList::Arrange(bool fillAll) {
    auto& scroll = *Owner().Get<ScrollArea>();
    auto& content = *scroll.content;
    auto& grid = *content.Get<Grid>();
    const float width = content.Get<Rect>()->LayoutSize().x;
    const auto shape = grid.ShapeWithin(width);
    if (width > 0 && shape.columns != columns) {
        // Asks for the watched entry before `first` and `used` change below.
        if (columns > 0) RevealSoon(Watched());
        columns = shape.columns;
    }
    const float step = shape.cell.y + grid.spacing.y;
    const float view = Owner().Get<Rect>()->LayoutSize().y;
    const int lines = (count + shape.columns - 1) / shape.columns;
    const int shown = std::min(lines, static_cast<int>(std::ceil(view / step)) + 1);  // one is cut at each end
    // The furthest offset; no gap follows the last line. A list that became shorter is pulled back
    // to it.
    const float range = std::max(0.0f, static_cast<float>(lines) * step - grid.spacing.y - view);
    const float offset = std::min(scroll.Offset(), range);
    const int before = std::clamp(ToInt(offset / step), 0, lines - shown);

    // Leaves room for the lines that have no rows.
    grid.top = static_cast<float>(before) * step;
    grid.bottom = static_cast<float>(lines - shown - before) * step;

    const int steps = before * shape.columns - first;
    first += steps;
    fillAll |= std::exchange(used, shown * shape.columns) != used;
    // After a jump of `used` entries or more, no row could keep its entry.
    if (fillAll || std::abs(steps) >= used) {
        FillAll(content);
        ScrollBehaviour::MoveTo(scroll, offset);
    } else if (steps != 0) {
        Turn(content, steps);
    }
}

void LongList::FillAll(SceneObject& content) {
    while (static_cast<int>(content.ChildCount()) < used) Ui::AddCopy(content, *row);
    for (int i = 0; i < static_cast<int>(content.ChildCount()); ++i) Fill(content, i);
}

/// Rows that stay in sight keep their entry, so a finger that lies on one stays on it.
void LongList::Turn(SceneObject& content, int steps) {
    // Spare rows lie behind this index and stay there. With 6 in use and 2 steps, rows 0 and 1
    // become 4 and 5 and are filled anew. `first` must already be the new one.
    const int last = used - 1;
    for (int i = 0; i < steps; ++i) content.Child(0).SetSiblingIndex(last);
    for (int i = steps; i < 0; ++i) content.Child(last).SetSiblingIndex(0);
    for (int i = 0; i < steps; ++i) Fill(content, last - i);
    for (int i = steps; i < 0; ++i) Fill(content, i - steps);
}

void LongList::Fill(SceneObject& content, int index) {
    auto& object = content.Child(index);
    const int entry = first + index;
    // The last line may be partly empty: 7 entries in three columns hide two rows.
    const bool isShown = index < used && entry < count;
    object.SetActive(isShown);
    if (isShown && fill) fill(object, entry);
}

}  // namespace Engine
