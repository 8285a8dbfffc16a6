#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "legacy/Game/Dialogue/Response.h"
#include "legacy/Game/Dialogue/Talk.h"

namespace Engine {
class Texture;
}

namespace Hollwick {

class DialogueSystemEvents;

/// Leads one conversation at a time through its lines. Before it begins, people set variables and register functions;
/// the written conversation reads the variables and calls the functions:
///
///     dialogue.variables.Set("HouseBuyPrice", price);
///     dialogue.RegisterFunction("HousePurchaseCompleted", this, &HouseSeller::HousePurchaseCompleted);
class DialogueManager : public Engine::Component {
public:
    static constexpr int WakePriority = -10;  // before the screens that show the conversation
    inline static Engine::Ref<DialogueManager> Instance;

    std::vector<std::string> files;  // in assets/talks/
    DialogueVariables variables;
    std::map<std::string, Engine::Wording> actors;  // the names of the speakers
    /// A new line is shown, or the conversation is over.
    Engine::Event<> OnChanged;

    void RegisterFunction(const std::string& name, const Engine::Object* target, std::function<void()> function);
    template <class T, class Base>
    void RegisterFunction(const std::string& name, T* target, void (Base::*method)()) {
        RegisterFunction(name, target, [target, method] { (target->*method)(); });
    }
    void UnregisterFunction(const std::string& name) { functions.erase(name); }

    /// Ends the current conversation first. One with an unknown title ends in the next frame.
    void StartConversation(const std::string& title, DialogueSystemEvents& speaker, Engine::SceneObject& listener);
    /// The player walks away.
    void CancelConversation();
    void Forget(const DialogueSystemEvents& speaker);

    // What is shown.
    bool IsSpeaking() const { return line != nullptr; }
    const Engine::Wording& Speaker() { return actors[talk->actor]; }
    /// None for a speaker without a portrait.
    std::shared_ptr<const Engine::Texture> Portrait() const;
    /// The speaker's role: "House owner". Empty if he has none.
    Engine::Wording Role() const;
    const Engine::Wording& Line() const { return said; }
    const std::vector<Response>& Responses() const { return responses; }
    /// None unless the speaker asks for a sum.
    const TalkOffer* Offer() const { return line->offer.variable.empty() ? nullptr : &line->offer; }
    /// An entry of this conversation's texts, or else of the texts that all conversations share.
    Engine::Wording Text(const std::string& entry) const;

    void Answer(std::size_t response);
    void AnswerWith(int sum);
    /// From a question for a sum back to the answers before it; otherwise the player walks away.
    void GoBack();

    void OnWake() override;
    void OnFrame() override;

private:
    void End(bool cancelled);
    void GoTo(std::string name);
    std::string Next(const TalkStep& step) const;
    /// False if the function called here ended or replaced the conversation.
    bool Do(const TalkStep& step);
    void Follow(const TalkStep& step);
    void Show(const TalkLine& next);
    void Hide();

    struct Function {
        Engine::Ref<const Engine::Object> target;
        std::function<void()> call;
    };
    std::map<std::string, Function> functions;
    TalkBook book;
    Engine::Ref<DialogueSystemEvents> speaker;
    Engine::Ref<Engine::SceneObject> listener;
    int conversations = 0;
    const Talk* talk = nullptr;
    const TalkLine* line = nullptr;
    const TalkLine* lineBefore = nullptr;  // the last one with answers
    Engine::Wording said;
    std::vector<Response> responses;
};

}  // namespace Hollwick
