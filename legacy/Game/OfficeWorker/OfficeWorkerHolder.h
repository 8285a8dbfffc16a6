#pragma once

#include <vector>

#include "engine/core/Ref.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Template;
}

namespace Hollwick {

struct OfficeWorker {
    int ID = 0;
    int characterNameIndex = 0;
    bool isMale = false;
    Engine::Ref<const Engine::Template> prefab;
    Velmora::Data::Picture characterSprite;
    int dailyReportNumber = 0;
    int dailyTaxValue = 0;
    int dailySalaryPrice = 0;
};

struct RentCollectorSettings {
    int collectRentCountInDay = 0;
    int dailySalary = 0;
};

/// The people that can be hired for the office.
struct OfficeWorkerHolder {
    std::vector<OfficeWorker> accountants;
    std::vector<RentCollectorSettings> rentCollectors;

    /// The first one if the id is unknown.
    const OfficeWorker& GetAccountant(int ID) const {
        for (const auto& accountant : accountants) {
            if (accountant.ID == ID) return accountant;
        }
        return accountants.at(0);
    }
};

}  // namespace Hollwick
