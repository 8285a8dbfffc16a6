#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Material;
class Mesh;
}  // namespace Engine

namespace Trekmont {

/// A handful of bits that burst forward and fall: chips where an axe hits, leaves of a felled tree. Starts over
/// whenever it is switched on, or repeats for as long as it is on.
class ParticleBurst : public Engine::Component {
public:
    std::shared_ptr<const Engine::Mesh> m_Mesh;
    std::shared_ptr<Engine::Material> m_Material;  // none: the mesh's own colours
    bool m_InHands = false;                        // drawn with what the player holds
    int m_Count = 8;
    float m_Size = 1;     // scales the mesh
    float m_Stretch = 1;  // above 1 they are streaks along their way, and don't tumble
    float m_Radius = 0;   // of where they start
    float m_Speed = 2;    // away from there, metres a second
    float m_Spread = 1;   // how much of that is to the sides
    bool m_Repeats = false;
    float m_Appears = 0;  // share of the duration in which they grow to their size
    float m_Gravity = 9.81f;
    float m_Duration = 0.7f;

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    struct Bit {
        Engine::Ref<Engine::SceneObject> object;
        Engine::Vec3 start{0};
        Engine::Vec3 velocity{0};
        Engine::Vec3 spin{0};  // degrees a second
        float size = 1;
        float delay = 0;  // share of the duration
    };
    std::vector<Bit> bits;
    float begin = 0;
};

}  // namespace Trekmont
