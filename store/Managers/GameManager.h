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

/// The root of the managers that every store has once: those of bills and of staff lie below it. It also keeps at hand
/// what the shop asks all the time about the player's settings.
class GameManager : public Engine::Component {
public:
    inline static Engine::Ref<GameManager> Instance;

    // None where none lies below.
    RentInvoices::RentInvoicesManager* RentInvoicesManager();
    Managers::WorkersManager* WorkersManager();

    /// Slots shall show where the product in the player's hands belongs.
    bool UseProductFillOutlineHelper() const { return useProductFillOutlineHelper; }
    /// The player's language is written from the right.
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
