#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {
class KeyboardUI_Template;
}

namespace Hollwick {

/// The town's fuel pump. A driver who stops beside it is offered a full tank.
class FullTheTank : public Engine::Component {
public:
    inline static Engine::Ref<FullTheTank> Instance;

    Engine::Ref<Trekmont::UISystem::KeyboardUI_Template> text;  // the offer

    void OpenInteractiveText();
    void CloseIT();

    void OnWake() override { Instance = this; }
    void OnFrame() override;

private:
    bool CanFill() const;
    /// For the fuel that is missing.
    static int Price();
    static void Fill();
};

}  // namespace Hollwick
