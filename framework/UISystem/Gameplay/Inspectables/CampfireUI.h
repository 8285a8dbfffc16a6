#pragma once

#include <memory>

#include "framework/Audio/SoundPlayer.h"
#include "framework/UISystem/Gameplay/Inspectables/IObjectInspector.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Box;
class Button;
class Label;
}  // namespace Engine
namespace Trekmont {
class Campfire;
namespace InventorySystem {
class Item;
}
}  // namespace Trekmont

namespace Trekmont::UISystem {

class FuelSelectorUI;
class ItemContainerUI;
class PanelUI;

/// Lights a fire, feeds it, puts it out, and puts things into it.
class CampfireUI : public PlayerUIBehaviour, public IObjectInspector {
public:
    float m_StartFireDuration = 3;
    float m_StopFireDuration = 3;
    Engine::Ref<PanelUI> m_Panel;
    Engine::Ref<Engine::Button> m_StartFireBtn;
    Engine::Ref<Engine::Button> m_AddFuelBtn;
    Engine::Ref<Engine::Button> m_ExtinguishBtn;
    Engine::Ref<Engine::SceneObject> m_Burning, m_Cold;  // pictures of it
    Engine::Ref<Engine::Box> m_Progress;                 // of the hands, while they light the fire or put it out
    Engine::Ref<Engine::Label> m_DurationText;
    Engine::Ref<Engine::Label> m_HeatText;
    Engine::Ref<FuelSelectorUI> m_FuelSelector;
    Engine::Ref<Engine::Label> m_NoFuelText;  // why it can't be lit
    Engine::Ref<ItemContainerUI> m_ItemContainer;
    SoundPlayer m_FireStartAudio;

    const std::type_info& InspectableType() const override;
    void Inspect(IInteractable& station) override;
    void EndInspection() override;
    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void QueueFireStart();
    void QueueFireStop();
    void TryAddFuel();
    /// One of them as it is: a torch may be burnt out.
    std::shared_ptr<InventorySystem::Item> TakeFuel(int itemId) const;
    void Queue(const char* name, const char* description, float duration, bool enableFire);
    /// Once the hands are done.
    void ToggleFire(bool enableFire);
    /// Also called before a game is saved: fuel on its way from the pack to the fire would be missing.
    void StopHands();
    /// Gives the fuel back.
    void CancelFireQueue();
    void ShowButtons();
    void OnCampfireDescriptionUpdate();

    Engine::Ref<Campfire> m_Campfire;
    bool m_FireToggleInProgress = false;
    std::shared_ptr<InventorySystem::Item> m_LastFuel;  // what a fire is being lit with; else none
};

}  // namespace Trekmont::UISystem
