#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Makes the button on its object one of a SelectableGroupUI.
class SelectableUI : public Engine::Component {
public:
    /// The player chose it.
    Engine::Event<SelectableUI&> onPointerDown;

    virtual void Select() { Show(true); }
    virtual void Deselect() { Show(false); }

    void OnWake() override;

private:
    void Show(bool selected) const;
};

}  // namespace Trekmont::UISystem
