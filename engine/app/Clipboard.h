#pragma once

#include <SDL_clipboard.h>

#include <memory>
#include <string>

#include "engine/core/Static.h"

namespace Engine {

/// What was copied last, here or in another program.
class Clipboard {
public:
    static std::string Text() {
        const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
        return text && *text ? text.get() : *own;
    }
    static void SetText(const std::string& text) {
        own = text;
        SDL_SetClipboardText(text.c_str());
    }

private:
    inline static Static<std::string> own;  // for runs without a window, which have no system clipboard
};

}  // namespace Engine
