#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Trekmont::UISystem {

class PanelUI;

/// Choices in a circle. The player points at one and lets go to take it. A tap leaves the wheel open until the next
/// one, or until Escape, which changes nothing. The first choice is up, the next ones follow to the left.
class WheelUI : public PlayerUIBehaviour {
public:
    Engine::Ref<PanelUI> m_Panel;
    Engine::Ref<Engine::Button> m_Page;                 // the whole screen
    Engine::Ref<Engine::Label> m_KeyDoes;               // what the key that opened it does next
    Engine::Ref<Engine::SceneObject> m_DirectionArrow;  // turns to where the player points; may be none
    float m_Sensitivity = 3;                            // how fast the direction follows
    float m_Hole = 0;                                   // pointing nearer to the middle than this chooses nothing
    // The inner and outer edge of the choices: a finger outside them chooses none, and tapping there closes the wheel.
    float m_RingFrom = 0, m_RingTo = 0;

    bool IsVisible() const;
    void StartInspection();
    void EndInspection();
    /// For the button that opened it.
    void LetGo();
    /// `input` points from the middle, right and up.
    void UpdateSelection(Engine::Vec2 input);
    int GetHighlightedSlot(Engine::Vec2 direction) const;

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

protected:
    static constexpr int None = -1;

    virtual int SlotCount() const = 0;
    /// Returns the choice that is highlighted until the player points somewhere.
    virtual int OnOpened() = 0;
    virtual void OnHighlighted(int slot) = 0;
    /// None when the player left it, or chose what he had.
    virtual void OnClosed(int chosen) = 0;

private:
    /// Where the pointer is, right and up.
    Engine::Vec2 FromMiddle() const;
    bool IsFingerBeside() const;
    /// A click takes the choice under it, however quickly the pointer got there.
    void ChoosePointed();
    void Highlight(int slot);
    void ShowHighlighted();
    bool ChangesNothing() const { return m_HighlightedSlot == None || m_HighlightedSlot == m_SlotBefore; }
    void TurnArrow(bool shown) const;
    void Leave();

    int m_HighlightedSlot = None;
    int m_SlotBefore = None;
    Engine::Vec2 m_DirectionOfSelection{0};
    float openedAt = 0;
    int closedIn = -1;    // the frame: a key that goes down and up within one would open it again
    float travelled = 0;  // pixels that the pointer has come since
    bool pointed = false;
};

}  // namespace Trekmont::UISystem
