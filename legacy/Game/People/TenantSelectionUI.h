#pragma once

#include <functional>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/Input/Focus.h"
#include "legacy/Game/People/CaseData.h"

namespace Engine {
class Button;
class LongList;
}  // namespace Engine

namespace Hollwick {

/// Asks the player which tenant he means.
class TenantSelectionUI : public Engine::Component {
public:
    inline static Engine::Ref<TenantSelectionUI> Instance;

    Engine::Ref<Engine::SceneObject> canvas;
    Engine::Ref<Engine::Button> close;
    Engine::Ref<Engine::LongList> list;  // of TenantCards

    /// The player stands still meanwhile. If he only closes the page, `onChosen` isn't called.
    void Open(std::vector<CaseData> cases, std::function<void(int houseNo)> onChosen);

    void OnWake() override;

private:
    void Fill(Engine::SceneObject& row, const CaseData& data);
    void Close();

    std::vector<CaseData> cases;
    std::function<void(int)> onChosen;
    Trekmont::Focus::Hold focus;
};

}  // namespace Hollwick
