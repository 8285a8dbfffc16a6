#pragma once

#include <functional>
#include <future>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {
class Fields;
class Texture;
}  // namespace Engine

namespace Velmora::Game::ProductPaint {

/// A picture by the player. Saved games store it as the Base64 text of a PNG file; the shop uses a texture. Converting
/// takes a tenth of a second, so another thread does it.
class PaintedPicture {
public:
    using Texture = std::shared_ptr<const Engine::Texture>;
    using Use = std::function<void(const Texture&)>;

    PaintedPicture() = default;
    /// Decodes such a text. None if it is damaged, which is logged.
    static Texture Base64ToTexture2D(const std::string& base64);

    /// Copies the picture, so later painting doesn't change it.
    explicit PaintedPicture(const Engine::Texture& picture);

    bool IsEmpty() const { return !text.valid(); }
    /// Waits until the text is complete.
    const std::string& Base64() const;
    /// Waits until the picture is decoded. None if it is empty or damaged.
    Texture Read() const;
    /// Calls `use` with the texture at once if it is there, otherwise from Deliver.
    void WhenRead(Use use);
    /// Whether a texture was handed over now.
    bool Deliver();

    /// Saves or restores the text.
    void Visit(Engine::Fields& fields, std::string_view name);

private:
    using Text = std::shared_ptr<const std::string>;
    bool IsRead() const;
    void BeginReading() const;
    std::shared_future<Text> text;
    mutable std::shared_future<Texture> texture;
    std::vector<Use> waiting;
};

}  // namespace Velmora::Game::ProductPaint
