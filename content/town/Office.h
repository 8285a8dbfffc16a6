#pragma once

#include "legacy/Game/OfficeWorker/OfficeWorkerHolder.h"

namespace Engine {
class Scene;
}

namespace Velmora {

/// The people who can be hired for the player's office.
Hollwick::OfficeWorkerHolder OfficeStaff();
/// The office with its books and the accountant's desk.
void AddOffice(Engine::Scene& scene);

}  // namespace Velmora
