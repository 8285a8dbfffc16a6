#pragma once

#include "legacy/Game/Devices/Device.h"
#include "legacy/Game/Skills/SkillTree.h"

namespace Casino {

/// A table to sit down at. Some are only for regular guests.
class CasinoTable : public Hollwick::Device {
public:
    bool isForRegulars = false;

    void OnInteract(Trekmont::ICharacter& character) override {
        if (!isForRegulars || Hollwick::SkillTree::MayUse(&Velmora::Game::SkillHolder::casinoSkill))
            Device::OnInteract(character);
    }
};

}  // namespace Casino
