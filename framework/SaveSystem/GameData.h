#pragma once

#include <future>
#include <memory>

#include "framework/SaveSystem/SceneData.h"

namespace Engine {
class Texture;
}

namespace Trekmont {

/// A whole saved game.
class GameData : public Engine::Record {
public:
    GameData() = default;
    GameData(int saveId, std::string sceneName, std::shared_ptr<Engine::Texture> screenshot);
    ~GameData() override;

    int SaveId() const { return m_SaveId; }
    void SetSaveId(int value) { m_SaveId = value; }
    SceneData& Scene() { return m_SceneData; }
    const SceneData& Scene() const { return m_SceneData; }
    Engine::DateTime DateTime() const { return m_DateTime; }
    void SetDateTime(Engine::DateTime value) { m_DateTime = value; }

    /// None leaves the old one. Packing a picture takes longer than a frame may, so a worker does it.
    void SetScreenshot(std::shared_ptr<Engine::Texture> picture);
    /// None when the game was saved without a picture.
    std::shared_ptr<Engine::Texture> Screenshot();

    void Visit(Engine::Fields& fields) override;

private:
    void FinishPacking();

    int m_SaveId = 0;
    SceneData m_SceneData;
    Engine::DateTime m_DateTime = Engine::DateTime::Now();
    std::shared_ptr<Engine::Texture> m_Screenshot;
    Engine::Bytes m_ScreenshotData;
    int m_ScreenshotWidth = 0;
    int m_ScreenshotHeight = 0;
    std::future<Engine::Bytes> packing;  // declared after the picture that it reads, so it ends first
};

}  // namespace Trekmont
