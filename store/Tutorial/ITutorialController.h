/*
 * Lets other code reach the tutorial's steps and start it without knowing TutorialController. The
 * holder is only declared here, so code that uses its members must include its header.
 */
#pragma once

#include <memory>

#include "framework/_Core/ICharacterModule.h"

namespace Velmora::Game::Tutorial {

class TutorialSaveListHolder;

class ITutorialController : public virtual Trekmont::ICharacterModule {
public:
    virtual const std::shared_ptr<TutorialSaveListHolder>& TutorialListHolder() const = 0;
    virtual void SetTutorialListHolder(std::shared_ptr<TutorialSaveListHolder> value) = 0;
    /// The player has read the welcome.
    virtual void StartTutorial() = 0;
};

}  // namespace Velmora::Game::Tutorial
