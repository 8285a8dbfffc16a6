#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "framework/Interaction/Interactable.h"
#include "legacy/Game/People/ITalkable.h"

namespace Hollwick {

class DialogueManager;
class DialogueSystemEvents;
class DialogueSystemTrigger;
class HousePeopleController;

/// Somebody to talk to. Each kind of person adds the variables and functions of its conversations:
///
///     void HouseSeller::SetDialogueVariables() { Dialogue().variables.Set("HouseBuyPrice", price); }
///     void HouseSeller::SetupDialogueEvents() { Offer("HousePurchaseCompleted", this, &HouseSeller::Sell); }
///
/// During a conversation he looks at the player, who stands still. However it ends, even if the person disappears in
/// the middle of it, StopTalk releases the player.
class Talkable : public Trekmont::Interactable, public ITalkable {
public:
    Engine::Ref<DialogueSystemEvents> dialogueSystemEvents;
    Engine::Ref<DialogueSystemTrigger> dialogueSystemTrigger;
    Engine::Ref<HousePeopleController> housePeopleController;  // may be none
    Engine::Ref<Trekmont::ICharacter> character;               // the one who talks to him

    /// How he stood before he turned to the player; none once he has turned back.
    std::optional<Engine::Quat> rotationBefore;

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
    /// Shows the person to the player.
    virtual void ShowTalk();
    /// The conversation has ended or was broken off.
    virtual void OnConversationOver() { StopTalk(); }
    template <class T>
    void Offer(const std::string& name, T* self, void (T::*method)()) {
        Offer(name, [self, method] { (self->*method)(); });
    }
    /// Removes the highlight, and makes it unusable.
    void DisableInteract();

private:
    void Offer(const std::string& name, std::function<void()> function);
    /// Listens for the end of the conversation.
    void SetupEvents();
    void DisableEvents();

    std::vector<std::string> offered;
    bool conversionActive = false;
};

}  // namespace Hollwick
