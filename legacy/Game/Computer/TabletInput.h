#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

class TabletController;

/// Takes the tablet out when the player chooses it on the tool wheel, and puts it away again.
class TabletInput : public Engine::Component {
public:
    Engine::Ref<TabletController> tabletController;

    /// Up or down. Does nothing while it is moving, or while the player is busy with something else.
    void ActiveTable();

    void OnEnable() override;
    void OnFrame() override;

private:
    static void FinishTutorialStep();

    bool isWanted = false;  // comes up as soon as it has been explained
};

}  // namespace Hollwick
