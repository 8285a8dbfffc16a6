/*
 * Finds recordings in the assets and reads their samples on demand. Load goes through a shared
 * cache to Find, which opens the file for its channels, rate and length, then keeps only the path.
 * Read and File use that path to go back to the disk, while a clip from Make has no path and
 * carries its own samples. A clip whose file is missing or can't be opened as Ogg has neither, and
 * its length stays 0.
 */
#include "engine/audio/AudioClip.h"

#include <nlohmann/json.hpp>

#include "engine/audio/OggReader.h"
#include "engine/core/Log.h"
#include "engine/scene/AssetCache.h"
#include "engine/storage/DataFile.h"
#include "engine/storage/Files.h"

namespace Engine {
namespace {

/// All recordings by name, with their volumes.
const nlohmann::json& Notes() {
    static const auto notes = DataFile::Load("sounds/sounds.json");
    return notes;
}

float VolumeOf(const std::string& name) {
    const auto note = Notes().find(name);
    if (note == Notes().end()) return 1;
    const auto volume = note->find("volume");
    return volume != note->end() && volume->is_number() ? volume->get<float>() : 1;
}

}  // namespace

std::shared_ptr<const AudioClip> AudioClip::Load(const std::string& name) {
    // Never deleted, so no clip is destroyed at exit, when other statics may be gone already.
    static auto* loaded = new AssetCache<AudioClip>;
    return loaded->Get(name, [&name] { return Find(name); });
}

std::vector<std::shared_ptr<const AudioClip>> AudioClip::LoadTakes(const std::string& name) {
    std::vector<std::shared_ptr<const AudioClip>> takes;
    // The number follows from the takes found so far: "fold_1" while there are none, then
    // "fold_2". The names are looked up in the notes, not on the disk, and the first gap ends the
    // search.
    const auto next = [&] { return name + '_' + std::to_string(takes.size() + 1); };
    while (Notes().contains(next())) takes.push_back(Load(next()));
    if (takes.empty()) takes.push_back(Load(name));
    return takes;
}

std::shared_ptr<const AudioClip> AudioClip::Find(const std::string& name) {
    auto clip = std::make_shared<AudioClip>();
    clip->name = name;
    const auto path = Files::Assets() / "sounds" / (name + ".ogg");
    const auto file = Files::Read(path);
    if (!file) {
        Log::Error("sounds/" + name + ".ogg: there is no such file");
        return clip;
    }
    try {
        const OggReader reader(*file);
        clip->channels = reader.Channels();
        clip->rate = reader.Rate();
        clip->length = reader.Length();
        clip->volume = VolumeOf(name);
        // Set last: if the reader throws, the path stays empty and Read doesn't try the broken
        // file again.
        clip->path = path;
    } catch (const std::exception& error) {
        Log::Error("sounds/" + name + ".ogg: " + error.what());
    }
    return clip;
}

std::shared_ptr<const AudioClip> AudioClip::Make(std::string name, int channels, int rate, Samples samples) {
    auto clip = std::make_shared<AudioClip>();
    clip->name = std::move(name);
    clip->channels = channels;
    clip->rate = rate;
    // The samples are interleaved: 88200 of them in 2 channels at a rate of 44100 last 1 second.
    // Neither factor may be 0.
    clip->length = static_cast<float>(samples.size()) / static_cast<float>(channels * rate);
    clip->samples = std::move(samples);
    return clip;
}

AudioClip::Samples AudioClip::Read() const {
    const auto file = File();
    return file.empty() ? samples : OggReader(file).ReadAll();
}

std::vector<std::uint8_t> AudioClip::File() const {
    // Most sounds of a scene are never heard, so clips don't keep their files in memory.
    if (path.empty()) return {};
    return Files::Read(path).value_or(std::vector<std::uint8_t>());
}

bool AudioClip::SoundsLike(const AudioClip& other) const {
    // Cuts off the number of the take: "fold_2" and "fold_13" both become "fold".
    const auto sound = [](std::string_view take) { return take.substr(0, take.find_last_not_of("_0123456789") + 1); };
    return this == &other || (!path.empty() && sound(name) == sound(other.name));
}

bool AudioClip::IsStreamed() const {
    constexpr float Long = 10;  // seconds
    return !path.empty() && length > Long;
}

}  // namespace Engine
