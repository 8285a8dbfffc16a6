#include "framework/UISystem/SelectableUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

void SelectableUI::OnWake() {
    Owner().Get<Engine::Button>()->OnClick.Add(this, [this] { onPointerDown(*this); });
}

void SelectableUI::Show(bool selected) const { Owner().Get<Engine::Button>()->SetSelected(selected); }

}  // namespace Trekmont::UISystem
