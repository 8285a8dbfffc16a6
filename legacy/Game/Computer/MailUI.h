#pragma once

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
class Label;
class LongList;
}  // namespace Engine

namespace Hollwick {

/// The player's letters, and the chosen one.
class MailUI : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;  // of cards with a subject, a day and a dot
    Engine::Ref<Engine::Label> subjectText, letterText, dayText;
    Engine::Ref<Engine::Button> followButton;  // opens what the letter is about

    void OpenUI() override;
    bool HasNews() const override;
    void OnWake() override;
    void OnEnable() override;

private:
    void Fill(Engine::SceneObject& row, int entry);
    void Select(int entry);
    void Refresh();

    int selected = 0;
};

}  // namespace Hollwick
