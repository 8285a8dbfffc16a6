#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

class CaseData;

/// A tenant in the lawyer's list.
class TenantCard : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Box> ground;
    Engine::Ref<Engine::Image> face;
    Engine::Ref<Engine::Label> name, house;

    void Show(const CaseData& data) const;
};

}  // namespace Hollwick
