#pragma once

#include <functional>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
class Label;
}  // namespace Engine

namespace Trekmont::UISystem {

/// A hint in the world that appears when the player comes near and looks its way.
class TutorialMessage : public Engine::Component {
public:
    float m_TransitionSpeed = 1;
    float m_MaxDistance = 0;
    float m_MinDistance = 0;                             // nearer by, it would fill the screen
    float m_MaxAside = 180;                              // degrees to the left or right of the view's middle
    float m_MaxUpOrDown = 180;                           // degrees over or under it
    std::vector<Engine::Ref<Engine::Label>> m_TextMesh;  // all below it, unless some are named
    Engine::Ref<Engine::CanvasGroup> m_Ground;           // what they stand on, if anything
    std::function<bool()> m_IsHeeded;                    // true hides it; none for what is always worth telling

    void OnStart() override;
    void OnLateFrame() override;

private:
    bool IsSeenFrom(const Engine::SceneObject& eye) const;

    std::vector<Engine::Colour> m_TextMeshColors;
};

}  // namespace Trekmont::UISystem
