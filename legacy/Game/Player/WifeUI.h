#pragma once

#include "engine/core/Ref.h"
#include "engine/text/Wording.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Template;
}

namespace Hollwick {

/// Somebody who can live with the player.
struct WifeUI {
    int ID = 0;
    Velmora::Data::Picture Sprite;
    Engine::Wording name, about;
    Engine::Ref<const Engine::Template> prefab;
};

}  // namespace Hollwick
