#pragma once

#include <array>

#include "framework/Audio/SoundPlayer.h"
#include "legacy/Game/Devices/Device.h"

namespace Engine {
enum class Ease;
}

namespace Hollwick {

class RadialMenu;

/// Four bins in a row, and the ring menu to choose one of them.
class RycleManager : public Device {
public:
    std::array<Engine::Ref<Engine::SceneObject>, 4> lids;  // by TrashType
    Engine::Ref<RadialMenu> rycleWheelUI;
    Trekmont::SoundPlayer playerSound;
    Engine::Ease flowEase;  // how a lid falls shut

    RycleManager();
    /// For the rubbish in his hand. With empty hands he is told what the bins are for.
    void OpenWhellMenu(Trekmont::ICharacter& character);

    void OnStart() override;

private:
    void ThorowTrash(int bin);
    void OpenLid(Engine::SceneObject& lid);
};

}  // namespace Hollwick
