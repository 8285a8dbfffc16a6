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

    /// The first one if the id is unknown; none if the list is empty.
    const CashierWorkerSO* GetCashierSettings(int id) const {
        for (const auto& entry : cashierWorkersSettings) {
            if (entry.id == id) return &entry;
        }
        return cashierWorkersSettings.empty() ? nullptr : &cashierWorkersSettings.front();
    }
};

}  // namespace Velmora::Game::Settings
