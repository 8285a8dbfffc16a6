#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Velmora {

class FP_Lookpad;

/// On a key that is held while one aims: the thumb on it can't draw over the look pad, so its way counts there, too.
class AimingKey : public Engine::Component, public Engine::IPointerListener {
public:
    void OnDrag(Engine::PointerEvent& event) override;

private:
    Engine::Ref<FP_Lookpad> pad;
};

}  // namespace Velmora
