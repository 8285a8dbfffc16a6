#pragma once

#include <vector>

#include "engine/core/Ref.h"

namespace Engine {
class Template;
}

namespace Velmora::Game::Settings {

struct CashierWorkerSO {
    int id = 0;
    Engine::Ref<const Engine::Template> prefab;
};

struct CashierWorkerSettingsHolder {
    std::vector<CashierWorkerSO> cashierWorkersSettings;

    /// The first one for an unknown id; none from an empty list.
    const CashierWorkerSO* GetCashierSettings(int id) const {
        for (const auto& entry : cashierWorkersSettings) {
            if (entry.id == id) return &entry;
        }
        return cashierWorkersSettings.empty() ? nullptr : &cashierWorkersSettings.front();
    }
};

}  // namespace Velmora::Game::Settings
