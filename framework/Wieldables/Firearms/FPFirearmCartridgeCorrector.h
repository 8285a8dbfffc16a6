#pragma once

#include <vector>

#include "framework/Wieldables/Firearms/FPFirearmAmmoCorrector.h"

namespace Engine {
class Template;
}

namespace Trekmont::WieldableSystem {

class FPFirearmCartridge;

/// For a row of cartridges: as the rounds run out, one after the other looks spent.
class FPFirearmCartridgeCorrector : public FPFirearmAmmoCorrector {
public:
    Engine::Ref<const Engine::Template> m_CartridgeTemplate;          // an FPFirearmCartridge
    std::vector<Engine::Ref<Engine::SceneObject>> m_SpawnTransforms;  // one at each; the first is the last to go

    void OnWake() override;

protected:
    void ShowAmmo(int count) override;

private:
    std::vector<Engine::Ref<FPFirearmCartridge>> m_FPCartridges;
};

}  // namespace Trekmont::WieldableSystem
