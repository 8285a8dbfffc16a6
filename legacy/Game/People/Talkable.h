#pragma once

#include <functional>
#include <string>
#include <vector>

#include "framework/Interaction/Interactable.h"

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
class Talkable : public Trekmont::Interactable {
public:
    Engine::Ref<DialogueSystemEvents> dialogueSystemEvents;
    Engine::Ref<DialogueSystemTrigger> dialogueSystemTrigger;
    Engine::Ref<HousePeopleController> housePeopleController;  // may be none
    Engine::Ref<Trekmont::ICharacter> character;               // who talks to him

    bool IsTalking() const { return talking; }

    virtual void Setup();
    void OnInteract(Trekmont::ICharacter& character) override;
    virtual void StartTalk();
    virtual void StopTalk();

    void OnWake() override { Setup(); }
    void OnDisable() override;

protected:
    static DialogueManager& Dialogue();
    /// What the talk can call, until it is over.
    virtual void SetupDialogueEvents() {}
    virtual void SetDialogueVariables() {}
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
    void DisableEvents();

    std::vector<std::string> offered;
    bool talking = false;
};

}  // namespace Hollwick
