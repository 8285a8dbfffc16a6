#pragma once

#include <array>
#include <memory>

#include "engine/scene/Component.h"

namespace Engine {
class Mesh;
}

namespace Velmora::Game {

/// Shows a product as it lies, hangs or is worn. Each pose has a weight of 0 to 100, as a blend shape would; the model
/// that has more than half of it is the one to be seen.
class ProductPoses : public Engine::Component {
public:
    enum Pose : int { Folded = -1, Worn = 0, Hung = 3, Count };

    /// None where a product looks as it lies.
    std::array<std::shared_ptr<const Engine::Mesh>, Count> meshes;

    /// A pose that doesn't exist is ignored.
    void SetBlendWeight(int pose, float weight);
    float BlendWeight(int pose) const;
    bool IsPosed() const;
    /// Goes over into that pose alone; `Folded` ends all of them.
    void ChangeTo(int pose, float seconds);
    /// What is still on its way is there at once.
    void EndChange() { ChangeTo(last, 0); }
    /// How it looks in that pose, whatever it shows now.
    const std::shared_ptr<const Engine::Mesh>& LookOf(int pose) const;

    void OnWake() override;

private:
    void Show();

    std::shared_ptr<const Engine::Mesh> lying;
    std::array<float, Count> weights{};
    int last = Folded;  // changed to
};

}  // namespace Velmora::Game
