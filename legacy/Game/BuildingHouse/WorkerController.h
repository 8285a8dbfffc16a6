#pragma once

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Trekmont {
class Walker;
}

namespace Hollwick {

class HouseBuildController;
class SitePart;

/// A builder: goes from one part of the site to the next and puts it up, until the house stands.
class WorkerController : public Engine::Component {
public:
    bool isHotelWorker = false;  // stays in one place and hammers

    void OnWake() override;
    void OnEnable() override;
    void Setup(HouseBuildController& site);
    void GotoExit();

private:
    Engine::Sequence Work();
    /// The next side of the site, one part after the other.
    Engine::Sequence SelectNewBuildObject();
    /// Hammers until the part stands.
    Engine::Sequence StarBuild(const SitePart& part);
    Trekmont::Walker& Legs() const;

    Engine::Ref<HouseBuildController> houseBuildController;
    Engine::SequenceHandle doing;
    Trekmont::SoundPlayer blow{"chop"};
};

}  // namespace Hollwick
