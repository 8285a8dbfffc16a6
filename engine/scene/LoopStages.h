#pragma once

#include "engine/scene/Loop.h"

namespace Engine {

/// Calls what hooked into that stage.
void RunStage(Stage stage);

}  // namespace Engine
