#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Velmora {

class FP_Lookpad;

/// On a key that is held while aiming: the thumb on it can't reach the look pad, so dragging the key turns the view
/// too.
class AimingKey : public Engine::Component, public Engine::IPointerListener {
public:
    void OnDrag(Engine::PointerEvent& event) override;

private:
    Engine::Ref<FP_Lookpad> pad;
};

}  // namespace Velmora
