#pragma once

#include <array>

#include "engine/core/Colour.h"
#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Label;
}

namespace Hollwick {

/// Tells every morning what yesterday brought, as soon as nothing else fills the view.
class DailyReportUI : public TownPage {
public:
    struct Row {
        Engine::Ref<Engine::SceneObject> row;  // hidden when there is nothing to tell
        Engine::Ref<Engine::Label> value;
    };
    std::array<Row, 6> rows;  // for the first purposes of the profile's book
    Engine::Ref<Engine::Label> totalCalculate;
    Engine::Colour winColor, loseColor;

    void OnEnable() override;
    void OnFrame() override;

private:
    void BeginDay();
    void Write(Engine::Label& label, int sum) const;

    bool isWaiting = false;
};

}  // namespace Hollwick
