/*
 * Runs the splash screen as a chain in which each step starts the next when it completes: the
 * black image fades in, the logo plays, and everything fades out. Later starts in the same run
 * skip the chain, but OnHidden is raised either way.
 */
#include "store/UI/MainMenu/ZumoLogo.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "store/UI/MainMenu/LogoAnimation.h"

namespace Velmora::UI {
namespace {

// The tween's functions hold a reference to the group, which therefore has to outlive them.
Engine::Tween Fade(Engine::CanvasGroup& group, float to, float delay, float seconds) {
    const auto read = [&group] { return group.alpha; };
    const auto write = [&group](float alpha) { group.alpha = alpha; };
    return Engine::Tween::Value(group, read, write, to, seconds).SetDelay(delay);
}

}  // namespace

void ZumoLogo::OnStart() {
    // Reads the old flag and sets it in one step.
    if (std::exchange(*gameOpenedFirstTime, true)) return Hide();
    animator->OnEnded.Add(this, &ZumoLogo::OnEndZumoLogoAnimation);
    Fade(*blackImageCanvasGroup, 1, 0.5f, 1).OnComplete([this] { animator->Play(); });
}

void ZumoLogo::OnEndZumoLogoAnimation() {
    Fade(*blackImageCanvasGroup, 0, 0.5f, 0.5f);
    // Ends at 1.8 seconds, after the black image's fade at 1.0, so hiding the object cuts nothing
    // short.
    Fade(*zumoLogoParentCanvasGroup, 0, 1.6f, 0.2f).OnComplete([this] { Hide(); });
}

void ZumoLogo::Hide() {
    // Comes first, so that listeners to OnHidden find the object already inactive.
    Owner().SetActive(false);
    OnHidden();
}

}  // namespace Velmora::UI
