#pragma once

#include "engine/scene/Sequence.h"

namespace Engine {

class Component;

/// Keeps all running sequences going. Components reach it through StartSequence.
class Sequences {
public:
    static SequenceHandle Start(Component& host, Sequence sequence);
    static void Stop(SequenceHandle handle);
    static void StopAll(const Component& host);
    static bool IsRunning(SequenceHandle handle);

    /// Once a frame, after the components' frame step.
    static void Step();
    /// After the frame is drawn: continues the sequences that wait for it.
    static void StepEndOfFrame();
};

}  // namespace Engine
