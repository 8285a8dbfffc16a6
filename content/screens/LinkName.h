#pragma once

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "engine/ui/Pointing.h"

namespace Engine {
class Label;
}

namespace Velmora {

/// On a button that is only a picture: the words above say where it leads while the pointer is on it.
class LinkName : public Engine::Component, public Engine::IPointerListener {
public:
    Engine::Ref<Engine::Label> words;
    Engine::Wording name, usual;

    void OnPointerEnter(Engine::PointerEvent&) override;
    void OnPointerExit(Engine::PointerEvent&) override;
};

}  // namespace Velmora
