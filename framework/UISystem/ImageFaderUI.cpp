/*
 * Fades an image up to a given strength, holds it there for a pause and fades it out to nothing. A
 * new cycle stops the running one and goes on from the alpha reached so far.
 */
#include "framework/UISystem/ImageFaderUI.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/scene/Component.h"
#include "engine/scene/Time.h"
#include "engine/ui/Graphic.h"

namespace Trekmont::UISystem {

void ImageFaderUI::DoFadeCycle(Engine::Component& host, float targetAlpha) {
    if (!m_Image) return Engine::Log::Error("[ImageFader] - The image to fade is not assigned!", &host);
    host.StopSequence(m_FadeHandler);
    // The sign is ignored: with a minimum of 0.4, -0.2 becomes 0.4, and 1.5 becomes 1.
    m_FadeHandler = host.StartSequence(FadeCycle(std::min(1.0f, std::max(m_MinAlpha, std::abs(targetAlpha)))));
}

Engine::Sequence ImageFaderUI::FadeCycle(float target) {
    fading = true;
    co_await ApproachAlpha(target, m_FadeInSpeed);
    if (m_FadeOutPause > 0) co_await Engine::Seconds(m_FadeOutPause);
    co_await ApproachAlpha(0, m_FadeOutSpeed);
    fading = false;
}

Engine::Sequence ImageFaderUI::ApproachAlpha(float target, float speed) {
    constexpr float Close = 0.01f;
    while (m_Image && std::abs(m_Image->colour.a - target) > Close) {
        // At speed 25, a frame of 0.02 s covers half of what is left. The clamp keeps a long frame
        // from overshooting.
        m_Image->colour.a += (target - m_Image->colour.a) * std::clamp(speed * Engine::Time::Delta(), 0.0f, 1.0f);
        co_await Engine::NextFrame();
    }
    if (m_Image) m_Image->colour.a = target;
}

}  // namespace Trekmont::UISystem
