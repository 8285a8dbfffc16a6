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

/// Leads one conversation at a time through its lines. People set what they know and register what they can do before
/// they begin; the written talk reads the one and calls the other:
///
///     dialogue.variables.Set("HouseBuyPrice", price);
///     dialogue.RegisterFunction("HousePurchaseCompleted", this, &HouseSeller::HousePurchaseCompleted);
class DialogueManager : public Engine::Component {
public:
    static constexpr int WakePriority = -10;  // before the screens that show it
    inline static Engine::Ref<DialogueManager> Instance;

    std::vector<std::string> files;  // in assets/talks/
    DialogueVariables variables;
    std::map<std::string, Engine::Wording> actors;  // what those are called who play a part
    /// There is something new to be seen, or nothing any more.
    Engine::Event<> OnChanged;

    void RegisterFunction(const std::string& name, const Engine::Object* target, std::function<void()> function);
    template <class T, class Base>
    void RegisterFunction(const std::string& name, T* target, void (Base::*method)()) {
        RegisterFunction(name, target, [target, method] { (target->*method)(); });
    }
    void UnregisterFunction(const std::string& name) { functions.erase(name); }

    /// Ends another one first. A conversation that nobody wrote ends in the next frame.
    void StartConversation(const std::string& title, DialogueSystemEvents& speaker, Engine::SceneObject& listener);
    /// The player walks away.
    void CancelConversation();
    void Forget(const DialogueSystemEvents& speaker);

    // What is to be seen.
    bool IsSpeaking() const { return line != nullptr; }
    const Engine::Wording& Speaker() { return actors[talk->actor]; }
    /// None for who has no face.
    std::shared_ptr<const Engine::Texture> Portrait() const;
    /// What he is: "House owner". Empty for who is nobody in particular.
    Engine::Wording Role() const;
    const Engine::Wording& Line() const { return said; }
    const std::vector<Response>& Responses() const { return responses; }
    /// None unless he asks for a sum.
    const TalkOffer* Offer() const { return line->offer.variable.empty() ? nullptr : &line->offer; }
    /// An entry of this talk's texts, or else of the words that all talks share.
    Engine::Wording Text(const std::string& entry) const;

    void Answer(std::size_t response);
    void AnswerWith(int sum);
    /// From being asked for a sum to the answers before; from anywhere else the player walks away.
    void GoBack();

    void OnWake() override;
    void OnFrame() override;

private:
    void End(bool cancelled);
    void GoTo(std::string name);
    std::string Next(const TalkStep& step) const;
    /// False when the conversation was ended or replaced by what it called.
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
