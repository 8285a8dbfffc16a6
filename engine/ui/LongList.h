#pragma once

#include <functional>

#include "engine/scene/Component.h"

namespace Engine {

class Template;

/// Fills the ScrollArea on its object with any number of entries, but makes no more rows than are seen at once: a row
/// that scrolls out at one end comes in again at the other with a new entry. Made by Ui::AddLongList.
///
///     list.fill = [this](SceneObject& row, int entry) { row.Get<ProductRow>()->Show(*found[entry]); };
///     list.SetCount(found.size());
class LongList : public Component {
public:
    Ref<const Template> row;
    std::function<void(SceneObject& row, int entry)> fill;

    int Count() const { return count; }
    /// Refills all rows, and stays where it was scrolled to as far as the new length allows.
    void SetCount(std::size_t value);
    /// After entries have changed.
    void Refresh() { Arrange(true); }
    /// Scrolls just far enough to show this whole entry. As long as it can be seen, it also stays in sight when the
    /// list becomes wider or narrower.
    void Reveal(int entry);
    /// The same after the screen's next layout: a button that appears with the choice takes room from the list.
    void RevealSoon(int entry);

    void OnLateFrame() override { Arrange(false); }

private:
    void Arrange(bool fillAll);
    void FillAll(SceneObject& content);
    void Turn(SceneObject& content, int steps);
    void Fill(SceneObject& content, int index);

    /// The revealed entry if it is in sight, else the first one that is.
    int Watched() const { return revealed >= first && revealed < first + used ? revealed : first; }

    int count = 0;
    int first = 0;    // the entry that the first row shows
    int used = 0;     // rows in use, of those that were made
    int columns = 0;  // none before it is laid out
    int revealed = -1;
};

}  // namespace Engine
