#pragma once

#include <array>

#include "framework/Audio/SoundPlayer.h"
#include "legacy/Game/Devices/Device.h"

namespace Hollwick {

class RadialMenu;

/// Four bins. Whoever has something in his hand chooses where it belongs.
class RycleInteract : public Device {
public:
    std::array<Engine::Ref<Engine::SceneObject>, 4> lids;  // by TrashType
    Engine::Ref<RadialMenu> menu;
    Trekmont::SoundPlayer playerSound;

    void OnStart() override;
    /// Without anything in his hands they are only bins.
    void OnInteract(Trekmont::ICharacter& character) override;

private:
    void ThorowTrash(int bin);
};

}  // namespace Hollwick
