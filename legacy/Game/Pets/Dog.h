#pragma once

#include <array>
#include <string>

#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class NavAgent;
}

namespace Hollwick {

class NavmeshMovement;

/// Waits for a player with the skill to keep a dog. From then on he has a name, and follows the player everywhere.
class Dog : public Trekmont::Interactable, public Trekmont::ISaveableComponent {
public:
    Engine::Ref<Engine::SceneObject> body, tail;
    std::array<Engine::Ref<Engine::SceneObject>, 4> legs;  // front left, front right, back left, back right
    Trekmont::SoundPlayer bark{"bark"};

    const std::string& Name() const { return name; }

    void OnStart() override;
    void OnFrame() override;
    void OnInteract(Trekmont::ICharacter& character) override;
    Engine::ValueList SaveMembers() override { return {name}; }
    void LoadMembers(const Engine::ValueList& members) override;

private:
    bool IsPlayers() const { return !name.empty(); }
    void Adopt(const std::string& newName);
    void ShowName();
    void Follow(const Engine::SceneObject& player);
    void GiveWay(const Engine::SceneObject& player);
    void Trot();
    void BeGlad();

    std::string name;
    Engine::Ref<Engine::NavAgent> agent;
    Engine::Ref<NavmeshMovement> movement;
    float stride = 0;  // metres walked
    float gladUntil = 0;
};

}  // namespace Hollwick
