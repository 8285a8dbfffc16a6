/*
 * Declares the object that abilities use to find each other. Modules are gathered once, on waking,
 * and looked up by interface; behaviours are bound to the character in two passes, on waking and
 * in the first-frame step. Readiness is announced after the second pass, so code that needs the
 * bound behaviours should wait for onInitialized.
 */
#pragma once

#include <map>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/_Core/ICharacter.h"

namespace Velmora::Game {
class ICashierPlayer;
class IProductsHandler;
}  // namespace Velmora::Game

namespace Trekmont {

class CharacterBehaviour;

/// The root of a character. When it wakes it gathers its modules and binds its behaviours; on its first frame it binds
/// those that modules made meanwhile, and is ready.
class Character : public Engine::Component, public ICharacter {
public:
    Engine::Ref<Engine::SceneObject> m_View;
    CharacterFaction m_Faction = CharacterFaction::Generic;

    bool IsInitialized() const override { return initialized; }
    bool IsHaveRycle() const override { return haveRycle; }
    void SetIsHaveRycle(bool value) override { haveRycle = value; }
    Engine::SceneObject* ViewTransform() const override { return m_View.Get(); }
    const std::vector<Engine::Ref<Engine::Collider>>& Colliders() const override { return colliders; }
    CharacterFaction Faction() const override { return m_Faction; }
    Engine::SceneObject& Object() const override { return Owner(); }

    IAudioPlayer* AudioPlayer() const override;
    IHealthManager* HealthManager() const override;
    IQuestManager* QuestManager() const override;
    IInventory* Inventory() const override;
    Velmora::Game::ICarryController* CarryContoller() const override;
    // This one and ProductsHandler are not part of ICharacter, so callers need a Character to use
    // them.
    Velmora::Game::ICashierPlayer* CashierPlayer() const;
    Velmora::Game::IProductsHandler* ProductsHandler() const;

    void OnWake() override;
    void OnStart() override;

protected:
    // The caller passes the test for the interface as isOne, because the type alone can't be used
    // for a cast here.
    Engine::Component* FindModule(std::type_index type, bool (*isOne)(Engine::Component&)) const override;
    void SetupModules();
    void SetupBaseReferences();
    void SetupBehaviours();

private:
    void SetupSubBehaviours();
    void Bind(CharacterBehaviour& behaviour);

    std::vector<Engine::Ref<Engine::Component>> modules;
    // An empty reference means that a search found nothing; it is kept as an answer, too.
    mutable std::map<std::type_index, Engine::Ref<Engine::Component>> m_ModulesByType;  // those asked for so far
    // Also serves to keep the second pass from binding a behaviour twice.
    std::vector<Engine::Ref<CharacterBehaviour>> m_Behaviours;
    std::vector<Engine::Ref<Engine::Collider>> colliders;
    bool initialized = false;
    bool haveRycle = false;
};

}  // namespace Trekmont
