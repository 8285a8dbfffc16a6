#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// A dropped thing that would come to rest on an edge or an end topples over.
class TopplesOver : public Engine::Component {
public:
    Engine::Vec3 size{0};  // of what is seen

    void OnFixedStep() override;

private:
    /// The direction to turn upwards so that it lies flat: its thinnest side, or of two such sides the upper one.
    Engine::Vec3 Top() const;
    float Height() const;
    float Thinnest() const;

    static constexpr float Longest = 1;
    float pushed = Longest;  // seconds since it fell: what was put somewhere, or leans against a wall, may stay so
};

}  // namespace Velmora
