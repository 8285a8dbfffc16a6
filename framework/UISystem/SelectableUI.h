#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Trekmont::UISystem {

/// Makes the button on its object one of a SelectableGroupUI.
class SelectableUI : public Engine::Component, public Engine::IPointerListener {
public:
    Engine::Event<SelectableUI&> onPointerDown, onPointerUp;

    virtual void Select() { Show(true); }
    virtual void Deselect() { Show(false); }

    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnPointerUp(Engine::PointerEvent& event) override;

private:
    void Show(bool selected) const;
};

}  // namespace Trekmont::UISystem
