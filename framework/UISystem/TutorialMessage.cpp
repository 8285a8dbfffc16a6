/*
 * Fades a hint in and out, depending on where the main camera stands and looks. OnStart gathers
 * the labels and their authored colours; OnLateFrame asks IsSeenFrom and then moves either the
 * ground's alpha or each label's colour towards the result.
 */
#include "framework/UISystem/TutorialMessage.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"

namespace Trekmont::UISystem {

void TutorialMessage::OnStart() {
    if (m_TextMesh.empty()) {
        for (auto* label : Owner().GetAllInChildren<Engine::Label>()) m_TextMesh.push_back(label);
    }
    // Taken before the first fade overwrites the colours. Entry i belongs to label i, so both
    // lists must keep the same order.
    for (const auto& label : m_TextMesh) m_TextMeshColors.push_back(label->colour);
}

bool TutorialMessage::IsSeenFrom(const Engine::SceneObject& eye) const {
    // Drops the height, so that the sideways angle is measured apart from the one up or down.
    constexpr Engine::Vec3 Level{1, 0, 1};
    const auto way = Owner().Position() - eye.Position();
    const float distance = glm::length(way);
    return glm::dot(Owner().Forward(), eye.Forward()) > 0 && distance < m_MaxDistance && distance >= m_MinDistance &&
           Engine::Angle(eye.Forward() * Level, way * Level) <= m_MaxAside &&
           std::abs(Engine::Angle(eye.Forward(), Engine::Up) - Engine::Angle(way, Engine::Up)) <= m_MaxUpOrDown;
}

void TutorialMessage::OnLateFrame() {
    const auto* camera = Engine::Camera::Main();
    if (!camera) return;
    constexpr float Magnified = 40;  // through a scope it would fill the glass
    const bool seen = camera->fieldOfView > Magnified && IsSeenFrom(camera->Owner()) && !(m_IsHeeded && m_IsHeeded());
    // The limit of 1 keeps a long frame from overshooting. At speed 1, a frame of 0.02 s covers a
    // fiftieth of the remaining way.
    const float step = std::clamp(Engine::Time::Delta() * m_TransitionSpeed, 0.0f, 1.0f);
    if (m_Ground) {  // the words fade with it
        m_Ground->alpha = glm::mix(m_Ground->alpha, seen ? 1.0f : 0.0f, step);
        return;
    }
    for (std::size_t i = 0; i < m_TextMesh.size(); ++i) {
        const Engine::Colour target = seen ? m_TextMeshColors[i] : Engine::Colour{0, 0, 0, 0};
        m_TextMesh[i]->colour = Engine::Colour::Lerp(m_TextMesh[i]->colour, target, step);
    }
}

}  // namespace Trekmont::UISystem
