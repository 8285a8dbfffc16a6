#pragma once

#include <functional>
#include <string>
#include <vector>

#include "framework/Interaction/Interactable.h"
#include "legacy/Game/People/ITalkable.h"

namespace Hollwick {

class DialogueManager;
class DialogueSystemEvents;
class DialogueSystemTrigger;
class HousePeopleController;

/// Somebody to talk to. Each kind of person adds what its talks read and call:
///
///     void HouseSeller::SetDialogueVariables() { Dialogue().variables.Set("HouseBuyPrice", price); }
///     void HouseSeller::SetupDialogueEvents() { Offer("HousePurchaseCompleted", this, &HouseSeller::Sell); }
///
/// While they talk, he looks at the player, who stands still. However the talk ends, also when the person is gone in
/// the middle of it, StopTalk lets the player go.
class Talkable : public Trekmont::Interactable, public ITalkable {
public:
    Engine::Ref<DialogueSystemEvents> dialogueSystemEvents;
    Engine::Ref<DialogueSystemTrigger> dialogueSystemTrigger;
    Engine::Ref<HousePeopleController> housePeopleController;  // may be none
    Engine::Ref<Trekmont::ICharacter> character;               // who talks to him

    bool IsTalking() const { return conversionActive; }

    virtual void Setup();
    void OnInteract(Trekmont::ICharacter& character) override;
    void StartTalk() override;
    void StopTalk() override;

    void OnWake() override { Setup(); }
    void OnDisable() override;

protected:
    static DialogueManager& Dialogue();
    void SetupDialogueEvents() override {}
    void DisableDialogueEvents() override;
    void SetDialogueVariables() override {}
    /// What the player looks at meanwhile.
    virtual void ShowTalk();
    /// The end of the conversation, or its breaking off.
    virtual void OnConversationOver() { StopTalk(); }
    template <class T>
    void Offer(const std::string& name, T* self, void (T::*method)()) {
        Offer(name, [self, method] { (self->*method)(); });
    }
    /// No longer lit up, nor to be used.
    void DisableInteract();

private:
    void Offer(const std::string& name, std::function<void()> function);
    /// Hears when the conversation is over.
    void SetupEvents();
    void DisableEvents();

    std::vector<std::string> offered;
    bool conversionActive = false;
};

}  // namespace Hollwick
