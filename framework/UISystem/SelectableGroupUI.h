#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Trekmont::UISystem {

class SelectableUI;

/// At most one of its members is chosen. A frame slides to it, with a sound.
class SelectableGroupUI : public Engine::Component {
public:
    using Members = std::vector<Engine::Ref<SelectableUI>>;

    bool m_FindChildrenAtStart = true;
    bool m_SelectFirstChildAtStart = true;
    Engine::Ref<Engine::SceneObject> m_SelectionFrame;  // may be none; must not be laid out by a Stack
    bool m_SetFrameColorToSelected = false;             // the frame takes the colour of the chosen one
    SoundPlayer m_SelectAudio;
    Engine::Event<SelectableUI&> onSelected;

    const Members& Selectables() const { return m_Selectables; }
    SelectableUI* ActiveSelectable() const { return m_ActiveSelectable.Get(); }
    /// None of the new ones is chosen yet.
    void SetSelectables(Members selectables);
    void SelectSelectable(SelectableUI& selectable);
    /// -1 when it isn't a member.
    int GetIndexOfSelectable(const SelectableUI* selectable) const;
    // These wrap around.
    void SelectNextSelectable() { SelectAt(GetIndexOfSelectable(ActiveSelectable()) + 1); }
    void SelectPreviousSelectable() { SelectAt(GetIndexOfSelectable(ActiveSelectable()) - 1); }

    void OnStart() override;

private:
    void SelectAt(int index);
    void MoveFrame(const Engine::SceneObject* from, Engine::SceneObject& to);

    Members m_Selectables;
    Engine::Ref<SelectableUI> m_ActiveSelectable;
    float m_NextTimeCanPlayAudio = 0;
};

}  // namespace Trekmont::UISystem
