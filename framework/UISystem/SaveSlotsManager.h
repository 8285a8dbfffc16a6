#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"
#include "framework/UISystem/SaveSlotsEvents.h"

namespace Engine {
class Label;
class Template;
}  // namespace Engine

namespace Trekmont::UISystem {

class PanelUI;

/// The page of saved games. This game keeps one, so its places can be looked at and cleared, but not chosen.
class SaveSlotsManager : public PlayerUIBehaviour, public SaveSlotsEvents {
public:
    enum class Mode : int { Closed = 0, SaveSlots = 1, LoadSlots = 2 };

    Engine::Ref<PanelUI> m_Panel;
    Engine::Ref<Engine::Label> m_Header;
    bool m_SpawnSlotsOnAwake = false;  // otherwise they stand below the page already
    Engine::Ref<const Engine::Template> m_SaveSlotTemplate;
    Engine::Ref<Engine::SceneObject> m_SlotsRoot;
    int m_SaveSlotCount = 3;

    Mode CurrentMode() const { return m_CurrentMode; }
    void SetMode(Mode mode);
    /// For buttons; out of range, the nearest mode.
    void SetMode(int mode);
    void DeleteSaveFile(int id);
    void ClearAllSlots();
    /// For saving as a timed action of the player: ends that action, once.
    void OnGameSaved();

    void OnWake() override;

private:
    void SpawnSlots();

    Mode m_CurrentMode = Mode::Closed;
};

}  // namespace Trekmont::UISystem
