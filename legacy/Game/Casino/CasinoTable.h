#pragma once

#include "legacy/Game/Devices/Device.h"
#include "legacy/Game/Skills/SkillTree.h"

namespace Casino {

/// A table to sit down at. Some are only for regulars.
class CasinoTable : public Hollwick::Device {
public:
    bool isForRegulars = false;

    /// Whether the player may sit down here; if not, he is told so.
    bool Admits() const { return !isForRegulars || Hollwick::SkillTree::MayUse(Skill); }
    void OnInteract(Trekmont::ICharacter& character) override {
        if (Admits()) Device::OnInteract(character);
    }
    /// He is told as soon as he looks at the table.
    void OnHoverStart(Trekmont::ICharacter& character) override {
        const bool isOpen = !isForRegulars || Hollwick::SkillTree::Has(Skill);
        SetDescriptionText(isOpen ? Engine::Wording() : Hollwick::SkillTree::Missing(Skill));
        Device::OnHoverStart(character);
    }

private:
    static constexpr auto Skill = &Velmora::Game::SkillHolder::casinoSkill;
};

}  // namespace Casino
