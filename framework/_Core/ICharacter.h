#pragma once

#include <typeindex>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Ref.h"
#include "framework/_Core/CharacterFaction.h"
#include "framework/_Core/ICharacterModule.h"

namespace Engine {
class Collider;
class Component;
class SceneObject;
}  // namespace Engine
namespace Velmora::Game {
class ICarryController;
}

namespace Trekmont {

class IAudioPlayer;
class IHealthManager;
class IInventory;
class IQuestManager;

/// A character as its abilities and the things it uses see it.
class ICharacter {
public:
    virtual ~ICharacter() = default;

    /// Since the end of its first-frame step.
    virtual bool IsInitialized() const = 0;
    virtual bool IsHaveRycle() const = 0;
    virtual void SetIsHaveRycle(bool value) = 0;
    /// Where it looks from, and in which direction.
    virtual Engine::SceneObject* ViewTransform() const = 0;
    virtual const std::vector<Engine::Ref<Engine::Collider>>& Colliders() const = 0;
    virtual CharacterFaction Faction() const = 0;

    virtual IAudioPlayer* AudioPlayer() const = 0;
    virtual IHealthManager* HealthManager() const = 0;
    virtual IQuestManager* QuestManager() const = 0;
    virtual IInventory* Inventory() const = 0;
    virtual Velmora::Game::ICarryController* CarryContoller() const = 0;

    /// Raised once, at the end of the first-frame step.
    Engine::Event<> onInitialized;

    /// The first module with that interface, in the order of the tree; none when the character lacks the ability.
    template <ModuleInterface M>
    M* GetModule() const {
        const auto isOne = [](Engine::Component& module) { return dynamic_cast<M*>(&module) != nullptr; };
        return dynamic_cast<M*>(FindModule(typeid(M), isOne));
    }

    /// The same where nothing works without it: if the character lacks it, this throws MissingReference.
    template <ModuleInterface M>
    M& Module() const {
        if (auto* module = GetModule<M>()) return *module;
        throw Engine::MissingReference(typeid(M));
    }

    template <ModuleInterface M>
    bool TryGetModule(M*& module) const {
        module = GetModule<M>();
        return module;
    }

    bool HasCollider(const Engine::Collider* collider) const;
    virtual Engine::SceneObject& Object() const = 0;

protected:
    virtual Engine::Component* FindModule(std::type_index type, bool (*isOne)(Engine::Component&)) const = 0;
};

}  // namespace Trekmont
