#pragma once

#include <string>
#include <vector>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Camera;
class Image;
}  // namespace Engine
namespace Trekmont {
class IInventoryInspectManager;
}
namespace Trekmont::BodySystem {
class BodyClothing;
}

namespace Trekmont::UISystem {

/// The player as others see him, in what he wears. It is photographed anew only when something changes, which costs a
/// phone less than a second view in every frame.
class CharacterPreviewUI : public PlayerUIBehaviour {
public:
    struct Place {
        std::string Container;
        int Otherwise = 0;  // what he wears while it is empty
    };

    Engine::Ref<Engine::Image> m_Picture;
    Engine::Ref<Engine::Camera> m_Camera;
    Engine::Ref<BodySystem::BodyClothing> m_BodyClothing;
    std::vector<Place> m_Places;

    void TakePicture() { isDue = true; }

    void OnAttachment() override;
    void OnLateFrame() override;

private:
    void OnInspectionStarted();
    void OnInspectionEnded();
    void OnClothingSlotChanged();
    void Dress();

    Engine::Ref<IInventoryInspectManager> m_InventoryInspectManager;
    bool isDue = false;
};

}  // namespace Trekmont::UISystem
