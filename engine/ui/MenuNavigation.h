#pragma once

#include "engine/scene/Component.h"

namespace Engine {

class Control;

/// On the canvas of a menu: the arrow keys go from one control to the next, and Return uses it. Left and right move a
/// slider.
class MenuNavigation : public Component {
public:
    bool rests = false;  // while the menu is closed

    void OnFrame() override;

private:
    bool Go(Vec2 way);
    bool Use();
    Control* FindFirst() const;
    Control* FindNext(const Control& from, Vec2 way) const;

    Ref<Control> last;  // where the keys were last, even if the pointer has been used since
};

}  // namespace Engine
