/*
 * Reads and writes picture files without holding up the game: file access and PNG conversion run
 * on another thread, while a sequence of the asking component waits for the result and then
 * handles it. A failure isn't returned to the caller but shown to the player as a message.
 */
#include "store/Game/ProductPaint/PictureFile.h"

#include <chrono>
#include <future>

#include "engine/paint/PictureSampling.h"
#include "engine/render/Texture.h"
#include "engine/scene/Component.h"
#include "engine/storage/Files.h"
#include "engine/text/Wording.h"
#include "framework/UISystem/MessageDisplayerUI.h"

namespace Velmora::Game::ProductPaint {
namespace {

using Engine::Texture;
using Path = PictureFile::Path;

/// Enough for a photograph, but not for a small file that unpacks to gigabytes.
constexpr std::uint64_t MostPixels = 24'000'000;

struct Outcome {
    std::shared_ptr<const Texture> picture;
    const char* refusal = "Not a picture";  // an entry of "General2"
};

// Runs on the other thread, so it returns the reason for a refusal and leaves the message to Read.
Outcome Load(const Path& file, float width) {
    std::error_code error;
    const auto size = std::filesystem::file_size(file, error);
    // Checked before reading, so that a huge file isn't loaded first. If the size can't be found
    // out, reading is still tried. The limit is written out in the message, so both have to change
    // together.
    if (!error && size > PictureFile::LargestFile) return {nullptr, "The file size is too big. Max: 4194304"};
    const auto bytes = Engine::Files::Read(file);
    const auto picture = bytes ? Texture::Decode(*bytes, file.string(), MostPixels) : nullptr;
    // `refusal` keeps its default here, which is shown if the picture is null.
    return {picture ? Engine::ShrinkPicture(picture, width) : nullptr};
}

void Say(const char* entry, bool isWarning) {
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General2", entry}, isWarning);
}

/// Calls `then` with the other thread's result, once it is there.
template <class Value, class Then>
Engine::Sequence After(std::shared_future<Value> work, Then then) {
    // Asks without waiting, so the frame goes on and get() below returns at once. Both parameters
    // are taken by value because the sequence outlives the call that started it.
    co_await Engine::Until([&work] { return work.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
    then(work.get());
}

}  // namespace

void PictureFile::Read(Engine::Component& asker, Path file, float width, Use use) {
    auto work = std::async(std::launch::async, [file = std::move(file), width] { return Load(file, width); }).share();
    asker.StartSequence(After(std::move(work), [use = std::move(use)](const Outcome& outcome) {
        if (outcome.picture) use(*outcome.picture);
        else Say(outcome.refusal, true);
    }));
}

void PictureFile::Write(Engine::Component& asker, Path file, const Texture& picture) {
    // Copied before the thread starts, so the caller may change or release the picture while it is
    // being encoded.
    const auto copy = picture.Copy(0, 0, picture.Width(), picture.Height());
    auto work = std::async(std::launch::async, [file = std::move(file), copy] {
                    return Engine::Files::Replace(file, copy->EncodePng());
                }).share();
    asker.StartSequence(
        After(std::move(work), [](bool done) { Say(done ? "Picture saved" : "Picture not saved", !done); }));
}

}  // namespace Velmora::Game::ProductPaint
