/*
 * Holds a picture as text and as texture, each behind a shared future, so that one can be made
 * from the other on another thread. A picture made from a texture encodes its text immediately; a
 * restored one decodes its texture when first asked. Callbacks that come too early wait in a list
 * until a call of Deliver finds the texture ready.
 */
#include "store/Game/ProductPaint/PaintedPicture.h"

#include <chrono>
#include <utility>

#include "engine/core/Log.h"
#include "engine/render/Texture.h"
#include "engine/storage/Base64.h"
#include "engine/storage/Record.h"

namespace Velmora::Game::ProductPaint {
namespace {

// A future that is already complete, so that a value at hand is read like one from a thread.
template <class Value>
std::shared_future<Value> Known(Value value) {
    std::promise<Value> promise;
    promise.set_value(std::move(value));
    return promise.get_future().share();
}

}  // namespace

PaintedPicture::Texture PaintedPicture::Base64ToTexture2D(const std::string& base64) {
    const auto file = Engine::FromBase64(base64);
    auto texture = file ? Engine::Texture::Decode(*file, "a design") : nullptr;
    if (!file) Engine::Log::Error("Error converting Base64 string to Texture2D: it isn't Base64");
    else if (!texture) Engine::Log::Error("Failed to load image from byte array.");
    return texture;
}

PaintedPicture::PaintedPicture(const Engine::Texture& picture) {
    const auto copy = picture.Copy(0, 0, picture.Width(), picture.Height());
    texture = Known<Texture>(copy);
    text = std::async(std::launch::async, [copy] {
               return std::make_shared<const std::string>(Engine::ToBase64(copy->EncodePng()));
           }).share();
}

const std::string& PaintedPicture::Base64() const {
    static const std::string Empty;
    return IsEmpty() ? Empty : *text.get();
}

void PaintedPicture::BeginReading() const {
    if (texture.valid() || IsEmpty()) return;
    // The thread gets its own copy of the future instead of `this`, so the object may be moved
    // meanwhile.
    texture = std::async(std::launch::async, [text = text] { return Base64ToTexture2D(*text.get()); }).share();
}

PaintedPicture::Texture PaintedPicture::Read() const {
    BeginReading();
    return texture.valid() ? texture.get() : nullptr;
}

bool PaintedPicture::IsRead() const {
    return texture.valid() && texture.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

void PaintedPicture::WhenRead(Use use) {
    BeginReading();
    // A damaged picture counts as read and hands over a null texture. For an empty one `use` is
    // dropped.
    if (IsRead()) use(texture.get());
    else if (!IsEmpty()) waiting.push_back(std::move(use));
}

bool PaintedPicture::Deliver() {
    if (waiting.empty() || !IsRead()) return false;
    // The list is emptied before the calls, so a callback that calls Deliver again doesn't repeat
    // them.
    for (const auto& use : std::exchange(waiting, {})) use(texture.get());
    return true;
}

void PaintedPicture::Visit(Engine::Fields& fields, std::string_view name) {
    std::string saved = Base64();
    fields(name, saved);
    // The same text keeps the texture and the waiting callbacks; another text drops both.
    if (saved == Base64()) return;
    *this = {};
    if (!saved.empty()) text = Known<Text>(std::make_shared<const std::string>(std::move(saved)));
}

}  // namespace Velmora::Game::ProductPaint
