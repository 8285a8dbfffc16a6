#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Velmora::Game {

namespace Managers {
class WorkersManager;
}
namespace RentInvoices {
class RentInvoicesManager;
}

/// The root of the managers that each store has once, such as those for bills and staff. It also caches settings that
/// the shop needs all the time.
class GameManager : public Engine::Component {
public:
    inline static Engine::Ref<GameManager> Instance;

    // None if there is none below this object.
    RentInvoices::RentInvoicesManager* RentInvoicesManager();
    Managers::WorkersManager* WorkersManager();

    /// Whether slots should show where the product in the player's hands belongs.
    bool UseProductFillOutlineHelper() const { return useProductFillOutlineHelper; }
    /// Whether the player's language is written from right to left.
    bool IsArabicLetter() const;

    void OnWake() override { Instance = this; }
    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;

private:
    void UpdateSettings();

    Engine::Ref<RentInvoices::RentInvoicesManager> rentInvoicesManager;
    Engine::Ref<Managers::WorkersManager> workersManager;
    std::string locale;
    bool useProductFillOutlineHelper = true;
};

}  // namespace Velmora::Game
