#pragma once

#include "legacy/Game/Devices/Device.h"
#include "legacy/Game/Skills/SkillTree.h"

namespace Casino {

/// A table to sit down at. Some are only for regular guests.
class CasinoTable : public Hollwick::Device {
public:
    bool isForRegulars = false;

    /// Who may not sit down here is told so.
    bool Admits() const {
        return !isForRegulars || Hollwick::SkillTree::MayUse(&Velmora::Game::SkillHolder::casinoSkill);
    }
    void OnInteract(Trekmont::ICharacter& character) override {
        if (Admits()) Device::OnInteract(character);
    }
};

}  // namespace Casino
