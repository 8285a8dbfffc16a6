#pragma once

#include <functional>

namespace Engine {

/// The parts of a frame, in order.
enum class Stage {
    Input,       // devices read, pointer events delivered
    Physics,     // 0 or more times: components, then bodies move and contacts are reported
    Navigation,  // agents move
    Frame,       // components, then sequences, then tweens
    Animation,   // poses, animation events, root motion
    LateFrame,   // components
    Audio,
    Render,       // absent without a window
    EndOfFrame,   // waiting sequences, destruction, scene change
    SceneChange,  // only at such a change: the old scene is gone, the new one isn't built yet
    SceneReady,   // only at such a change: the new scene is awake
};

/// Runs the frames. Modules hook in once; the scene's own stages need no hook.
class Loop {
public:
    static void On(Stage stage, std::function<void()> step);
    /// One frame of that much real time. A long stall counts as at most 0.1 s, so that waits don't end at once.
    static void Step(float realSeconds);
    /// For tests: `seconds` of frames of `frameSeconds` each.
    static void Run(float seconds, float frameSeconds = 0.02f);
};

}  // namespace Engine
