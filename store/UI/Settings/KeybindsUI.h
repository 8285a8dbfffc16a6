#pragma once

#include <vector>

#include "engine/input/KeyCode.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Engine {
class Label;
class Template;
}  // namespace Engine
namespace Velmora::Inputs {
struct InputData;
}

namespace Velmora::UI {

class KeybindUI_Template;

/// Lets the player choose the keys. Every choice is saved at once.
class KeybindsUI : public Engine::Component, public Engine::IPointerListener, public KeybindEvents {
public:
    Engine::Ref<const Engine::Template> rowTemplate;
    Engine::Ref<Engine::SceneObject> contentParent;
    Engine::Ref<Engine::SceneObject> warningMessagesParent;  // covers the screen while waiting for a key
    Engine::Ref<Engine::Label> warningMessageText;

    void OnEnable() override;
    void OnDisable() override;
    void OnStart() override;
    void OnFrame() override;
    void OnPointerClick(Engine::PointerEvent& event) override;

private:
    struct Row {
        std::size_t input;  // index of the binding
        Engine::Ref<KeybindUI_Template> shown;
    };

    void SelectKey(std::size_t input);
    void ResetButtonClick(std::size_t input);
    void ChangeKey(std::size_t input, Engine::KeyCode key);
    void ChangeGroupKeyCodes(const Inputs::InputData& changed, Engine::KeyCode oldKeycode);
    void StopWaiting();
    void RefreshUI();

    std::vector<Row> templates;
    std::size_t currentSelectedInputData = 0;
    bool waitingForPressKey = false;
};

}  // namespace Velmora::UI
