/*
 * Gathers what hangs below a character's object and answers requests for its abilities. Waking
 * collects modules first, then colliders, and only then binds behaviours, since a behaviour may
 * ask for modules while it is being bound. The first-frame step binds behaviours below the modules
 * that the first pass missed, then announces readiness. Accessors such as Inventory go through
 * GetModule to FindModule, which searches the module list once per interface and remembers the
 * answer.
 */
#include "framework/_Core/Character.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/Abilities/ICashierPlayer.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/Abilities/IQuestManager.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

using Engine::Inactive;

bool ICharacter::HasCollider(const Engine::Collider* collider) const {
    return std::ranges::any_of(Colliders(), [collider](const auto& own) { return own == collider; });
}

void Character::OnWake() {
    SetupModules();
    SetupBaseReferences();
    SetupBehaviours();
}

void Character::OnStart() {
    SetupSubBehaviours();
    // Set before the event is raised, so that handlers asking IsInitialized get true.
    initialized = true;
    onInitialized();
}

void Character::SetupModules() {
    for (auto* module : Owner().GetAllInChildren<ICharacterModule>(Inactive::Include)) {
        modules.push_back(dynamic_cast<Engine::Component*>(module));
    }
}

void Character::SetupBaseReferences() {
    for (auto* collider : Owner().GetAllInChildren<Engine::Collider>(Inactive::Include)) colliders.push_back(collider);
}

Engine::Component* Character::FindModule(std::type_index type, bool (*isOne)(Engine::Component&)) const {
    if (modules.empty()) return nullptr;  // it may still get some
    // The first request for an interface makes an empty entry, and isNew allows the search only
    // then. A miss is remembered as well: if no module offers IInventory, the second request
    // returns null without searching again.
    const auto [known, isNew] = m_ModulesByType.try_emplace(type);
    const auto fits = [isOne](const auto& module) { return module && isOne(*module); };
    const auto found = isNew ? std::ranges::find_if(modules, fits) : modules.end();
    if (found != modules.end()) known->second = *found;
    return known->second.Get();
}

void Character::SetupBehaviours() {
    for (auto* behaviour : Owner().GetAllInChildren<CharacterBehaviour>(Inactive::Include)) Bind(*behaviour);
}

void Character::SetupSubBehaviours() {
    for (const auto& module : modules) {
        if (!module) continue;
        for (auto* behaviour : module->Owner().GetAllInChildren<CharacterBehaviour>(Inactive::Include)) {
            // The first pass may have bound it already, and nested modules reach the same
            // behaviour twice; without this check its set-up would run again.
            if (std::ranges::find(m_Behaviours, behaviour) == m_Behaviours.end()) Bind(*behaviour);
        }
    }
}

void Character::Bind(CharacterBehaviour& behaviour) {
    // Listed before its set-up runs, so the later pass finds it here and leaves it alone.
    m_Behaviours.push_back(behaviour);
    Engine::Guarded(&behaviour, "character set-up", [&] { behaviour.InititalizeBehaviour(*this); });
}

IAudioPlayer* Character::AudioPlayer() const { return GetModule<IAudioPlayer>(); }
IHealthManager* Character::HealthManager() const { return GetModule<IHealthManager>(); }
IQuestManager* Character::QuestManager() const { return GetModule<IQuestManager>(); }
IInventory* Character::Inventory() const { return GetModule<IInventory>(); }
Velmora::Game::ICarryController* Character::CarryContoller() const {
    return GetModule<Velmora::Game::ICarryController>();
}
Velmora::Game::ICashierPlayer* Character::CashierPlayer() const { return GetModule<Velmora::Game::ICashierPlayer>(); }
Velmora::Game::IProductsHandler* Character::ProductsHandler() const {
    return GetModule<Velmora::Game::IProductsHandler>();
}

}  // namespace Trekmont
