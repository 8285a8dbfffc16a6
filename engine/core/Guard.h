#pragma once

#include <exception>
#include <string>

#include "engine/core/Log.h"

namespace Engine {

/// The boundary around every callback into game code: what it throws is logged with the object's name, and the frame
/// goes on. Returns whether the call succeeded.
template <class Call>
bool Guarded(const Object* context, const char* where, Call&& call) {
    try {
        call();
        return true;
    } catch (const std::exception& error) {
        Log::Error(std::string(where) + ": " + error.what(), context);
    } catch (...) {
        Log::Error(std::string(where) + ": unknown exception", context);
    }
    return false;
}

}  // namespace Engine
