#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Mesh;
class MeshRenderer;
}  // namespace Engine

namespace Hollwick {

/// Lights a car's lamps while it is dark, and the tail lamps whenever it brakes. Its object holds the light on the
/// road, and is switched off while nobody drives.
class CarLamps : public Engine::Component {
public:
    Engine::Ref<Engine::MeshRenderer> lit;    // glowing lamps, drawn over those of the body
    Engine::Ref<Engine::MeshRenderer> beams;  // drawn flat on the road ahead

    void Fit(const Engine::Mesh& body);
    void Brake(bool value);

    void OnEnable() override;
    void OnDisable() override;

private:
    void Show() const;

    bool brakes = false;
    float glowsUntil = 0;
};

}  // namespace Hollwick
