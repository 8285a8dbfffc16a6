#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
}
namespace Trekmont {
class IBuildingController;
class IStructureDetector;
}  // namespace Trekmont
namespace Trekmont::UISystem {
class KeyboardUI_Template;
}

namespace Velmora {

/// The action keys for the piece in hand, and for what waits for materials.
class BuildingKeys : public Trekmont::UISystem::PlayerUIBehaviour {
public:
    Engine::Ref<Trekmont::UISystem::KeyboardUI_Template> place, rotate, cancel, add;
    Engine::Ref<Engine::Button> pause;  // Escape, its key, gives up the piece first

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    Engine::Ref<Trekmont::IBuildingController> building;
    Engine::Ref<Trekmont::IStructureDetector> detector;
};

}  // namespace Velmora
