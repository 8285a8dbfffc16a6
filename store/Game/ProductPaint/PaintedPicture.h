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

/// A picture by the player. Saved games hold it as the Base64 text of a PNG file, the shop shows it as a texture.
/// Turning one into the other takes a tenth of a second, so another thread does it.
class PaintedPicture {
public:
    using Texture = std::shared_ptr<const Engine::Texture>;
    using Use = std::function<void(const Texture&)>;

    PaintedPicture() = default;
    /// What such a text shows. None for a damaged one, which is logged.
    static Texture Base64ToTexture2D(const std::string& base64);

    /// Keeps the picture as it is now; whoever goes on painting on it changes nothing here.
    explicit PaintedPicture(const Engine::Texture& picture);

    bool IsEmpty() const { return !text.valid(); }
    /// Waits for what is still being written.
    const std::string& Base64() const;
    /// Waits for what is still being read. None for an empty or damaged one.
    Texture Read() const;
    /// Hands the texture over at once if it is there, else in the frame in which Deliver finds it.
    void WhenRead(Use use);
    /// Whether somebody got his texture just now.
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
