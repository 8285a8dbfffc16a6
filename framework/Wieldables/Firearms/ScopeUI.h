#pragma once

#include <vector>

#include "framework/Wieldables/Firearms/FirearmUI.h"

namespace Engine {
class CanvasGroup;
}

namespace Trekmont::WieldableSystem {

/// What is seen through a scope: one picture for each kind of glass.
class ScopeUI : public FirearmUI {
public:
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    std::vector<Engine::Ref<Engine::SceneObject>> m_Scopes;

    void OnInterfaceUpdate() override;

private:
    void ShowScope(std::size_t index) const;
};

}  // namespace Trekmont::WieldableSystem
