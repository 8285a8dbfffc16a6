#include "engine/audio/AudioClip.h"

#include <map>
#include <nlohmann/json.hpp>

#include "engine/audio/OggReader.h"
#include "engine/core/Log.h"
#include "engine/storage/DataFile.h"
#include "engine/storage/Files.h"

namespace Engine {
namespace {

float VolumeOf(const std::string& name) {
    static const auto notes = DataFile::Load("sounds/sounds.json");
    const auto note = notes.find(name);
    if (note == notes.end()) return 1;
    const auto volume = note->find("volume");
    return volume != note->end() && volume->is_number() ? volume->get<float>() : 1;
}

}  // namespace

std::shared_ptr<const AudioClip> AudioClip::Load(const std::string& name) {
    static auto* loaded = new std::map<std::string, std::shared_ptr<const AudioClip>>;
    auto& known = (*loaded)[name];
    if (known) return known;

    auto clip = std::make_shared<AudioClip>();
    clip->name = name;
    known = clip;
    auto file = Files::Read(Files::Assets() / "sounds" / (name + ".ogg"));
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
        // Only a sound card needs the samples, and they take ten times the room of the file.
        clip->read = [bytes = std::move(*file)] { return OggReader(bytes).ReadAll(); };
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
    clip->length = static_cast<float>(samples.size()) / static_cast<float>(channels * rate);
    clip->read = [samples = std::move(samples)] { return samples; };
    return clip;
}

}  // namespace Engine
