#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// A stain that pales while it is wiped. Its object has a trigger for the sponge to find it by.
class StainCollide : public Engine::Component {
public:
    float wipeSeconds = 1.1f;
    Engine::Event<> OnCleaned;

    bool IsCleaned() const { return cleaned; }
    void Wipe(float seconds);
    /// As it is known to be, without a word.
    void Show(bool isDirty);
    /// Somebody else has done it: it counts as clean, and is seen to pale.
    void CleanFast();

    /// The one at that place; none where it is clean.
    static StainCollide* At(Engine::Vec3 point);

private:
    void SetAlpha(float value);
    void ClearStain();

    float alpha = 1;
    bool cleaned = false;
};

}  // namespace Hollwick
