#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Velmora::UI {

/// Tells the player in the morning what day it is, how to begin it, and whether there are bills to pay.
class MorningNotice : public Engine::Component {
public:
    /// Shown until the doors open: the clock waits for that.
    Engine::Ref<Engine::Label> closedText;

    void OnEnable() override;
    void OnFrame() override;

private:
    static bool IsWaiting();
    static void TellBills();
};

}  // namespace Velmora::UI
