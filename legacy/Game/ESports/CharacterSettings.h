#pragma once

#include <memory>
#include <string>

#include "engine/core/Ref.h"
#include "legacy/Game/ESports/CharacterAbilities.h"
#include "legacy/Game/ESports/WeaponAbilities.h"

namespace Engine {
class Template;
class Texture;
}  // namespace Engine

namespace Velmora::Game {

/// A player of a gaming team: who he is, and how he is doing.
class CharacterSettings : public Engine::Object {
public:
    int ID = 0;
    std::string characterName;
    int age = 0;
    float motivation = 0, health = 0, training = 0;
    std::shared_ptr<const Engine::Texture> avatar;
    Engine::Ref<const Engine::Template> characterPrefab;
    Game::WeaponAbilities WeaponAbilities;
    CharacterAbilities abilities;
    float mentalHealth = 0, physicalHealth = 0, PR = 0;

    /// A different one each time, in capitals.
    static std::string GetGuid();
};

}  // namespace Velmora::Game
