#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Velmora::UI {

/// Tells the player in the morning which day it is, how it begins, and that there are bills to pay.
class MorningNotice : public Engine::Component {
public:
    /// Stands there until the doors open: the clock waits for it.
    Engine::Ref<Engine::Label> closedText;

    void OnEnable() override;
    void OnFrame() override;

private:
    static bool IsWaiting();
    static void TellBills();
};

}  // namespace Velmora::UI
