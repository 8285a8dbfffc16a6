#pragma once

#include <memory>
#include <string_view>

#include "engine/core/Math.h"

namespace Engine {
class AudioSource;
class Material;
class MeshRenderer;
class SceneObject;
}  // namespace Engine
namespace Hollwick {
class CarLamps;
class CarSettings;
}  // namespace Hollwick

namespace Velmora {

/// How large a kind of car is, and where its wheels are.
struct CarShape {
    std::string_view model;
    float axleHalf, front, back;
    Engine::Vec3 size;
    Engine::Vec3 seat;  // the floor below the driver
    float roof = 0;     // the middle of its roof, seen from that of the car

    /// Its load lies in the open.
    bool HasOpenBack() const { return model == "pickup" || HasHighSides(); }
    bool HasHighSides() const { return model == "farm"; }
    static const CarShape& Of(std::string_view model);
};

/// The same look in lacquer.
std::shared_ptr<Engine::Material> CarPaint(const Engine::Material& look);
/// Four wheels that can turn, the front ones first.
void AddWheels(Engine::SceneObject& car, const CarShape& shape);
/// They shine from dusk to dawn, as long as their object is active.
Hollwick::CarLamps& AddLamps(Engine::SceneObject& car, const CarShape& shape, const Engine::MeshRenderer& body);
/// The engine's sound; it runs once it is played.
Engine::AudioSource& AddEngine(Engine::SceneObject& car);

/// What the dealer has, and what he can do to a car.
std::shared_ptr<Hollwick::CarSettings> MakeCarSettings();

}  // namespace Velmora
