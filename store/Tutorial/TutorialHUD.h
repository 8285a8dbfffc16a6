#pragma once

#include <functional>
#include <string>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Velmora::Game::Tutorial {

class TutorialController;
class TutorialData;
class TuturialHudTemplate;

/// Puts a sign over its object during the step that is about it.
class TutorialHUD : public Engine::Component {
public:
    std::string tutorialName;  // of the step
    Engine::Ref<const Engine::Template> hudPrefab;
    Engine::Vec3 offset{0};
    std::function<bool()> isMeant;  // whether this one of several similar objects is meant; may be none

    void OnEnable() override;
    void OnFrame() override;

private:
    void UpdataHud(TutorialData* step, TutorialController& controller);
    void OnCompleted(TutorialController& controller, TutorialData* previous);
    void SpawnHud(const TutorialController& controller);
    void DestoryHud();

    Engine::Ref<TuturialHudTemplate> currentHud;
};

}  // namespace Velmora::Game::Tutorial
