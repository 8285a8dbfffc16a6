#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// A stain that fades while it is wiped. Its object has a trigger by which the sponge finds it.
class StainCollide : public Engine::Component {
public:
    float wipeSeconds = 1.1f;
    Engine::Event<> OnCleaned;

    bool IsCleaned() const { return cleaned; }
    bool IsUnderFurniture() const;
    void Wipe(float seconds);
    /// Sets the known state, without an event.
    void Show(bool isDirty);
    /// For cleaners: it counts as clean at once, and fades.
    void CleanFast();

    /// The stain at that place, if there is one.
    static StainCollide* At(Engine::Vec3 point);

private:
    void SetAlpha(float value);
    void ClearStain();

    float alpha = 1;
    bool cleaned = false;
};

}  // namespace Hollwick
