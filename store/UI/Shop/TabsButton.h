#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"
#include "framework/Audio/SoundPlayer.h"

namespace Velmora::Game::PC {

/// Belongs on the button of a tab: the name grows under the pointer, the line extends from the middle, and both stay
/// like that while the tab is open.
class TabsButton : public Engine::Component, public Engine::IPointerListener {
public:
    Engine::Ref<Engine::SceneObject> nameText, tabFocusImage;
    Trekmont::SoundPlayer m_PointerDownAudio, m_PointerEnterAudio;
    Engine::Event<> OnSelect;  // the player has clicked this tab while another one is open

    void Select();
    void UnSelect();

    void OnPointerEnter(Engine::PointerEvent&) override;
    void OnPointerExit(Engine::PointerEvent&) override;
    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnWake() override;

private:
    void Swell(bool value);

    bool selected = false;
};

}  // namespace Velmora::Game::PC
