/*
 * Declares the player's mailbox, which other classes reach through Instance. They can look through
 * the letters and mark them as read, but only the private Write adds any, in answer to events.
 */
#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/Computer/Letter.h"

namespace Hollwick {

/// Writes to the player about his houses, and keeps his letters.
class MailManager : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    // Set in OnWake, so code that may run earlier has to check it, as MailUI::HasNews does.
    inline static Engine::Ref<MailManager> Instance;

    /// The newest first.
    const std::vector<std::shared_ptr<Letter>>& Letters() const { return letters; }
    int UnreadCount() const;
    bool HasUnread() const { return UnreadCount() > 0; }
    void Read(Letter& letter);

    void OnWake() override;
    void OnEnable() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void Write(Letter::Kind kind, int houseNo, int paid = 0);
    void RemindOfRents();

    // Write keeps the newest in front and at most 40 in all, so the index of a letter changes with
    // each arrival.
    std::vector<std::shared_ptr<Letter>> letters;
};

}  // namespace Hollwick
