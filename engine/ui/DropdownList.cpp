/*
 * Builds the open list of a dropdown: a cover that fills the canvas, and on it a panel with one
 * button per option. Clicking a row, or Enter on the marked one, closes the list and sets the
 * dropdown; Escape or a press that reaches the cover just closes it.
 */
#include "engine/ui/DropdownList.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Ui.h"

namespace Engine {

SceneObject& DropdownList::Add(SceneObject& canvas, Dropdown& dropdown) {
    constexpr float RowHeight = 48, Gap = 2, Padding = 6, MostShown = 6.5f;
    const Area field = dropdown.Owner().Get<Rect>()->LayoutArea();
    const Area screen = Layout::AreaOf(canvas);

    auto& cover = Ui::AddObject(canvas, dropdown.Owner().name + " list");
    cover.Get<Rect>()->Fill();
    auto& list = cover.Add<DropdownList>();
    list.dropdown = dropdown;

    auto& panel = Ui::AddPanel(cover, "panel", false);
    panel.style.radius = Theme::GetSize("radius.control");
    const float rows = std::min(static_cast<float>(dropdown.Options().size()), MostShown);
    // The last row has no gap after it: 3 options give 3 * 50 - 2 + 12 = 160, and 6.5 rows at most
    // 335.
    const float height = rows * (RowHeight + Gap) - Gap + Padding * 2;
    // Below the field; above it where there is no room.
    const bool below = field.max.y + 4 + height <= screen.max.y || field.min.y - 4 < height;
    // On a screen 720 high, a field from 600 to 648 with a height of 160 would end at 812, so the
    // list goes above, at 436. If neither side has room, it stays below and is moved up to end at
    // the screen's lower edge.
    const float top = below ? std::min(field.max.y + 4, screen.max.y - height) : field.min.y - 4 - height;
    panel.Owner().Get<Rect>()->At({0, 1}, {field.min.x, -std::max(top, 0.0f)}).Sized(field.Size().x, height);

    auto& scroll = Ui::AddScrollArea(panel.Owner(), "scroll");
    scroll.Owner().Get<Rect>()->Fill(Padding);
    scroll.content->Get<Stack>()->spacing = Gap;
    if (static_cast<float>(dropdown.Options().size()) > MostShown) scroll.content->Get<Stack>()->right = 16;
    const auto* chosen = dropdown.Owner().Find("label");
    for (int i = 0; i < static_cast<int>(dropdown.Options().size()); ++i) {
        auto& row = Ui::AddButton(*scroll.content, std::to_string(i), ControlStyle::Quiet, dropdown.Options()[i]);
        row.Owner().Get<Rect>()->Sized(0, RowHeight);
        row.cornerRadius = 10;
        auto& label = Ui::LabelOf(row);
        label.fontSize = 18;
        if (chosen) label.align = chosen->Get<Label>()->align;
        label.Owner().Add<StackItem>().grow = 1;
        row.Owner().Get<Stack>()->left = row.Owner().Get<Stack>()->right = 12;
        list.rows.emplace_back(row);
        row.OnClick.Add(&dropdown, [&dropdown, i] {
            // Closed first, so that whoever hears OnChanged finds the dropdown already shut.
            dropdown.Close();
            dropdown.Set(i);
        });
    }
    // Needs the rows to exist. The index is valid because SetQuietly clamps it and Open refuses an
    // empty dropdown.
    list.Mark(static_cast<std::size_t>(dropdown.Value()));
    return cover;
}

void DropdownList::OnPointerDown(PointerEvent&) {
    if (dropdown) dropdown->Close();
}

// Doesn't check the row: callers must pass an index below rows.size().
void DropdownList::Mark(std::size_t row) {
    rows[marked]->SetSelected(false);
    marked = row;
    rows[marked]->SetSelected(true);
    rows[marked]->Owner().GetInParents<ScrollArea>()->Reveal(rows[marked]->Owner());
}

void DropdownList::OnFrame() {
    if (!dropdown) return;
    if (Input::ConsumePress(KeyCode::Escape)) return dropdown->Close();
    // The press is consumed before the range is checked, so at the first row the key is used up as
    // well, without moving the mark.
    if (Input::ConsumePress(KeyCode::UpArrow) && marked > 0) Mark(marked - 1);
    if (Input::ConsumePress(KeyCode::DownArrow) && marked + 1 < rows.size()) Mark(marked + 1);
    if (Input::ConsumePress(KeyCode::Return) || Input::ConsumePress(KeyCode::KeypadEnter)) rows[marked]->Click();
}

}  // namespace Engine
