#pragma once

#include <memory>
#include <vector>

#include "engine/core/Static.h"
#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Where short messages come. Whoever needs that room for something else holds another place for them, as he holds the
/// Focus: the last one counts, and when it lets go, in whatever order, they come where they came before.
class MessagePlace : public Engine::Component {
public:
    struct Spot {
        bool isInHeader = true;  // in the middle, else at the side where one begins to read
        float fromTop = 34;
    };
    using Hold = std::shared_ptr<const Spot>;
    [[nodiscard]] static Hold Take(Spot spot);

    Engine::Ref<Engine::SceneObject> header, side;  // with a MessageDisplayerUI each
    Spot usual;

    void OnWake() override;

private:
    void Follow() const;

    inline static Engine::Ref<MessagePlace> instance;
    inline static Engine::Static<std::vector<const Spot*>> held;
};

}  // namespace Trekmont::UISystem
