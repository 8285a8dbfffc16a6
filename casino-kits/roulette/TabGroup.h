#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Casino {

class TabsButton;

/// Tabs of which one is open: at first, the first one.
class TabGroup : public Engine::Component {
public:
    void Subscribe(TabsButton& button);
    void OnTabSelected(TabsButton& button);
    void DeselectTabs();

private:
    std::vector<Engine::Ref<TabsButton>> tabButtons;
    Engine::Ref<TabsButton> tab;  // the open one
};

}  // namespace Casino
