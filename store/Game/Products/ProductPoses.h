#pragma once

#include <array>
#include <memory>

#include "engine/scene/Component.h"

namespace Engine {
class Mesh;
}

namespace Velmora::Game {

/// Shows a product lying, hanging or worn. Each pose has a weight of 0 to 100, like a blend shape; the mesh of the pose
/// with more than half is shown.
class ProductPoses : public Engine::Component {
public:
    enum Pose : int { Folded = -1, Worn = 0, Hung = 3, Count };

    /// None if the pose looks the same as lying.
    std::array<std::shared_ptr<const Engine::Mesh>, Count> meshes;

    /// Ignores a pose that doesn't exist.
    void SetBlendWeight(int pose, float weight);
    float BlendWeight(int pose) const;
    bool IsPosed() const;
    /// Changes to that pose alone; `Folded` ends all of them.
    void ChangeTo(int pose, float seconds);
    /// Completes a change at once.
    void EndChange() { ChangeTo(last, 0); }
    /// Its mesh in that pose, whatever it shows now.
    const std::shared_ptr<const Engine::Mesh>& LookOf(int pose) const;

    void OnWake() override;

private:
    void Show();

    std::shared_ptr<const Engine::Mesh> lying;
    std::array<float, Count> weights{};
    int last = Folded;  // target of the last change
};

}  // namespace Velmora::Game
