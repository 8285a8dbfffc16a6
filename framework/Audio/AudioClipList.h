/*
 * A list of audio clips, each read-only and under shared ownership.
 */
#pragma once

#include <memory>
#include <vector>

namespace Engine {
class AudioClip;
}

namespace Trekmont {

using AudioClipList = std::vector<std::shared_ptr<const Engine::AudioClip>>;

}  // namespace Trekmont
