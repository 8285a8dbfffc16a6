#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// A stain that pales while it is wiped. Its object has a trigger for the sponge to find it by.
class StainCollide : public Engine::Component {
public:
    float wipeSeconds = 1.1f;
    Engine::Event<> OnCleaned;

    bool IsCleaned() const { return alpha <= 0; }
    void Wipe(float seconds);
    /// As it is known to be, without a word.
    void Show(bool isDirty);

    /// The one at that place; none where it is clean.
    static StainCollide* At(Engine::Vec3 point);

private:
    void SetAlpha(float value);

    float alpha = 1;
};

}  // namespace Hollwick
