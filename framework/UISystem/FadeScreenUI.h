#pragma once

#include <string>

#include "engine/core/Static.h"
#include "framework/Utilities/Singleton.h"

namespace Engine {
class CanvasGroup;
}

namespace Trekmont::UISystem {

/// The black cover that hides each change of scene, and the night. Every scene that needs it has its own; it goes on
/// where the last scene's stopped.
class FadeScreenUI : public Singleton<FadeScreenUI> {
public:
    /// The last completed fade led to black.
    inline static Engine::Static<bool> fadeActive{false};

    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    float m_FadeSpeed = 2;  // of the alpha, a second
    std::string m_FadeSnapshot = "Muffled";
    std::string m_DefaultSnapshot = "Default";
    Engine::Ref<Engine::SceneObject> loadingGameObject;

    /// Nothing below it can be read or pressed now.
    static bool CoversView();
    /// To black, or clear again; takes over from a fade that is under way. `place` 1 shows the loading indicator when
    /// it turns black, 2 hides it when it clears, 0 leaves it as it is.
    void Fade(bool enable, float fadeDelay, float speedMod, int place);
    void ShowLoading(bool show);

protected:
    void OnAwake() override;

private:
    Engine::Sequence FadeTo(bool black, float delay, float speed, bool endsLoading);
    void OnGameLoadStart() { Fade(true, 0, 15, 1); }
    void OnGameLoaded() { Fade(false, 2, 1, 2); }

    Engine::SequenceHandle fade;
};

}  // namespace Trekmont::UISystem
