#pragma once

#include <string>

#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Engine {
class Template;
}

namespace Trekmont {
class IPauseHandler;
class IWieldablesController;
}  // namespace Trekmont

namespace Trekmont::WieldableSystem {

/// Takes the book into the hands; while it is open, nothing else can be done. Taking something else closes it.
class WieldableSurvivalBookHandler : public CharacterBehaviour,
                                     public IWieldableSurvivalBookHandler,
                                     public ISaveableComponent {
public:
    const Engine::Template* m_SurvivalBookTemplate = nullptr;
    std::string m_LeftPagesObjectName = "left pages", m_RightPagesObjectName = "right pages";  // in the book
    float m_ToggleCooldown = 0.75f;

    bool InspectionActive() const override { return m_InspectionActive; }
    IWieldable* AttachedWieldable() const override { return m_SurvivalBookWieldable.Get(); }
    Engine::SceneObject* LeftPages() const override { return leftPages.Get(); }
    Engine::SceneObject* RightPages() const override { return rightPages.Get(); }
    void ToggleInspection() override;

    Engine::ValueList SaveMembers() override { return {m_InspectionActive}; }
    /// A loaded game begins with the book closed.
    void LoadMembers(const Engine::ValueList&) override {}

protected:
    void OnInitialized() override;

private:
    void TakeOut();
    void Open();
    void PutAway();
    void Close();
    void OnWieldableEquipped(IWieldable* wieldable);

    Engine::Ref<IWieldablesController> m_Controller;
    Engine::Ref<IPauseHandler> m_PauseHandler;
    Engine::Ref<IWieldable> m_SurvivalBookWieldable;
    Engine::Ref<Engine::SceneObject> leftPages, rightPages;
    bool m_InspectionActive = false;
    float m_NextTimeCanToggle = -1;
};

}  // namespace Trekmont::WieldableSystem
