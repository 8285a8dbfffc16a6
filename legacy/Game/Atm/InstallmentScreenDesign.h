#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class LongList;
}

namespace Hollwick {

class AtmUIManager;

/// All remaining instalments, the next one first.
class InstallmentScreenDesign : public Engine::Component {
public:
    Engine::Ref<Engine::LongList> installmentList;  // of InstallmentLines
    Engine::Ref<AtmUIManager> atmUIManager;

    void SetInstallmentScreen();

    void OnWake() override;
};

}  // namespace Hollwick
