#pragma once

#include <array>
#include <cmath>
#include <memory>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Mesh;
class MeshRenderer;
}  // namespace Engine

namespace Hollwick {

class CarLamps;
class Plate;
class PlayerCarData;

/// Shows a car with its owner's choices and the dents that he gave it.
class CarLook : public Engine::Component {
public:
    static constexpr float WheelRadius = 0.335f;  // of every car in the town
    /// The pitch of its engine at so many metres a second.
    static float EnginePitch(float speed) { return 0.75f + 0.035f * std::abs(speed); }

    Engine::Ref<Engine::SceneObject> chassis;  // all but the wheels
    Engine::Ref<Engine::MeshRenderer> body;
    Engine::Ref<CarLamps> lamps;
    std::array<Engine::Ref<Engine::MeshRenderer>, 4> wheels;  // the front ones first
    std::array<Engine::Ref<Engine::MeshRenderer>, 2> stickers;
    std::array<Engine::Ref<Plate>, 2> plates;  // the front one first
    float frontAxle = 0, backAxle = 0;

    void Show(const PlayerCarData& car);
    /// Pushes the body in around that place in the world, and notes it.
    void Dent(PlayerCarData& car, Engine::Vec3 place, float depth);
    /// Adds body and wheels below `parent` as two plain meshes, each in one colour.
    void AddCast(Engine::SceneObject& parent) const;
    /// Rolls the wheels on, and turns the front ones.
    void Turn(float metres, float angle);

private:
    void ShowBody(const std::vector<Engine::Vec3>& corners);

    std::shared_ptr<const Engine::Mesh> asNew, firstWheel;
    float rolled = 0;  // degrees
};

}  // namespace Hollwick
