#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
class Ring;
}  // namespace Engine

namespace Hollwick {

/// Hangs over a building site and shows its progress.
class BuildProgress : public Engine::Component {
public:
    Engine::Ref<Engine::Ring> circleFill;
    Engine::Ref<Engine::Label> circleFillValueText;

    /// 0..1.
    void Show(float done) const;
};

}  // namespace Hollwick
