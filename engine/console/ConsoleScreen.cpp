/*
 * Draws the console with Dear ImGui and decides which SDL events the game gets. `Filter` sees
 * events as they arrive and passes them to ImGui, while `Draw` builds the windows once a frame and
 * then delivers the key releases that `Filter` held back in `letGo`. Lines typed into the command
 * line go to `DeveloperConsole::Run`, and the arrow keys bring them back from `entered`.
 */
#include "engine/console/ConsoleScreen.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <imgui/backends/imgui_impl_opengl3.h>
#include <imgui/backends/imgui_impl_sdl.h>
#include <imgui/imgui.h>
#include <imgui/imgui_stdlib.h>

#include <algorithm>
#include <numeric>

#include "engine/audio/Audio.h"
#include "engine/console/ConsoleLog.h"
#include "engine/console/DeveloperConsole.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Time.h"

namespace Engine {

constexpr auto LeavesFocus = ImGuiWindowFlags_NoFocusOnAppearing;  // to the command line

// The window and its OpenGL context must be current on this thread, as both backends attach to
// them. The filter comes last, since it passes events to the SDL backend.
ConsoleScreen::ConsoleScreen() {
    ImGui::CreateContext();
    // Without this, ImGui would save the window layout to a file, and the first-use positions in
    // `Draw` would no longer apply at the next start.
    ImGui::GetIO().IniFilename = nullptr;
    ImGui::StyleColorsDark();
    ImGui::GetStyle().WindowRounding = 6;
    ImGui_ImplSDL2_InitForOpenGL(SDL_GL_GetCurrentWindow(), SDL_GL_GetCurrentContext());
    ImGui_ImplOpenGL3_Init("#version 300 es");
    SDL_SetEventFilter(Filter, this);
}

ConsoleScreen::~ConsoleScreen() {
    // The filter holds a pointer to this screen and uses ImGui, so it goes before either does.
    SDL_SetEventFilter(nullptr, nullptr);
    ImGui_ImplOpenGL3_Shutdown();
    ImGui_ImplSDL2_Shutdown();
    ImGui::DestroyContext();
}

int ConsoleScreen::Filter(void* self, SDL_Event* event) {
    // SDL drops an event when its filter returns 0, so `Keep` means that the game never sees it.
    constexpr int Pass = 1, Keep = 0;
    auto& screen = *static_cast<ConsoleScreen*>(self);
    if (!screen.takesInput) return Pass;
    if (event->type == SDL_KEYUP) {
        screen.letGo.push_back(*event);
        return Pass;
    }
    ImGui_ImplSDL2_ProcessEvent(event);
    const auto& io = ImGui::GetIO();
    switch (event->type) {
        // F2 must reach the game's input even while typing, as that is where the console is
        // toggled.
        case SDL_KEYDOWN: return event->key.keysym.sym == SDLK_F2 ? Pass : Keep;
        case SDL_TEXTINPUT: return Keep;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEWHEEL:
        // ImGui wants the mouse while it is over one of its windows; clicks beside them still go
        // to the game.
        case SDL_FINGERDOWN: return io.WantCaptureMouse ? Keep : Pass;
        default: return Pass;  // a key or button pressed in the game can always be released
    }
}

void ConsoleScreen::Draw() {
    frameTimes[frame++ % frameTimes.size()] = Time::UnscaledDelta() * 1000;
    // The backends come first: they supply the display size and input that `ImGui::NewFrame` works
    // with.
    ImGui_ImplOpenGL3_NewFrame();
    ImGui_ImplSDL2_NewFrame();
    ImGui::NewFrame();

    const auto size = ImGui::GetIO().DisplaySize;
    ImGui::SetNextWindowPos({size.x * 0.02f, size.y * 0.04f}, ImGuiCond_FirstUseEver);
    ImGui::SetNextWindowSize({size.x * 0.28f, size.y * 0.92f}, ImGuiCond_FirstUseEver);
    if (ImGui::Begin("Objects", nullptr, LeavesFocus)) objects.Draw();
    // ImGui needs `End` even when `Begin` returned false for a collapsed window.
    ImGui::End();

    ImGui::SetNextWindowPos({size.x * 0.32f, size.y * 0.56f}, ImGuiCond_FirstUseEver);
    ImGui::SetNextWindowSize({size.x * 0.66f, size.y * 0.4f}, ImGuiCond_FirstUseEver);
    if (ImGui::Begin("Console")) {
        DrawLog();
        DrawCommandLine();
    }
    ImGui::End();

    ImGui::SetNextWindowPos({size.x * 0.74f, size.y * 0.04f}, ImGuiCond_FirstUseEver);
    // A height of 0 fits the window to its content.
    ImGui::SetNextWindowSize({size.x * 0.24f, 0}, ImGuiCond_FirstUseEver);
    if (ImGui::Begin("Frames", nullptr, LeavesFocus)) DrawFrameTimes();
    ImGui::End();

    // Handlers run between `NewFrame` and `Render`, so they can add windows of their own, for
    // example with `Button`.
    DeveloperConsole::OnDraw();
    ImGui::Render();
    // After a quick tap, this frame has seen the key down; the release counts from the next
    // `NewFrame`.
    for (auto& event : std::exchange(letGo, {})) ImGui_ImplSDL2_ProcessEvent(&event);
    ImGui_ImplOpenGL3_RenderDrawData(ImGui::GetDrawData());
    while (glGetError() != GL_NO_ERROR) {
        // ImGui asks for a state that only desktop OpenGL has. Clear the error, so that no other code is blamed.
    }
}

// Call it only while a frame is being built, such as from `OnDraw`. The label also names the
// window, so two buttons with the same label would share one. On a display 1280 wide it begins at
// (1280 - 256) / 2 = 512.
bool DeveloperConsole::Button(const char* label) {
    constexpr float Width = 256, Height = 24, FromTop = 16;
    ImGui::SetNextWindowPos({(ImGui::GetIO().DisplaySize.x - Width) / 2, FromTop});
    ImGui::PushStyleVar(ImGuiStyleVar_WindowPadding, {0, 0});
    ImGui::Begin(label, nullptr, ImGuiWindowFlags_NoDecoration | ImGuiWindowFlags_AlwaysAutoResize | LeavesFocus);
    const bool isPressed = ImGui::Button(label, {Width, Height});
    ImGui::End();
    ImGui::PopStyleVar();
    return isPressed;
}

void ConsoleScreen::DrawFrameTimes() {
    const float worst = *std::ranges::max_element(frameTimes);
    const float sum = std::accumulate(frameTimes.begin(), frameTimes.end(), 0.0f);
    // Until the ring is full, its other entries are 0 and must not count: 30 frames of 20 ms add
    // up to 600, and 30 * 1000 / 600 gives 50 frames a second.
    const auto count = static_cast<float>(std::min(frame, frameTimes.size()));
    // The slot to be written next holds the oldest time, so the curve runs from old to new. It
    // spans at least 33 ms, lest small differences look like spikes.
    ImGui::PlotLines("##frames", frameTimes.data(), static_cast<int>(frameTimes.size()),
                     static_cast<int>(frame % frameTimes.size()), nullptr, 0, std::max(33.0f, worst), {-1, 50});
    ImGui::Text("%.0f frames a second, longest %.1f ms", static_cast<double>(sum > 0 ? count * 1000 / sum : 0),
                static_cast<double>(worst));
    const auto& drawn = Renderer::Stats();
    ImGui::Text("%d draws, %d instances,\n%d triangles", drawn.drawCalls, drawn.instances, drawn.triangles);
    ImGui::Text("prepared in %.2f ms", drawn.prepareMilliseconds);
    ImGui::Text("%d voices", Audio::VoiceCount());
    float scale = Time::Scale();
    if (ImGui::SliderFloat("speed", &scale, 0, 10, "%.1f")) Time::SetScale(scale);
}

void ConsoleScreen::DrawLog() {
    // The negative height leaves one row below for the command line.
    ImGui::BeginChild("log", {0, -ImGui::GetFrameHeightWithSpacing()});
    // Indexed by the number of the `LogLevel`, so a further level needs a further colour here.
    static const ImVec4 colours[] = {{0.8f, 0.8f, 0.8f, 1}, {1, 0.8f, 0.3f, 1}, {1, 0.45f, 0.4f, 1}};
    ImGui::PushTextWrapPos(0);
    // The log's lock is held during this callback, so nothing in it may log.
    ConsoleLog::ForEach([&](LogLevel level, const std::string& text) {
        ImGui::PushStyleColor(ImGuiCol_Text, colours[static_cast<int>(level)]);
        ImGui::TextUnformatted(text.c_str());
        ImGui::PopStyleColor();
    });
    ImGui::PopTextWrapPos();
    // Follows the newest line, unless the reader has scrolled up.
    if (ImGui::GetScrollY() >= ImGui::GetScrollMaxY()) ImGui::SetScrollHereY(1);
    ImGui::EndChild();
}

void ConsoleScreen::DrawCommandLine() {
    if (ImGui::IsWindowAppearing()) ImGui::SetKeyboardFocusHere();
    ImGui::SetNextItemWidth(-1);
    constexpr auto flags = ImGuiInputTextFlags_EnterReturnsTrue | ImGuiInputTextFlags_CallbackHistory |
                           ImGuiInputTextFlags_CallbackCompletion;
    // True only on Enter; until then, `EditLine` handles Tab and the arrow keys.
    if (!ImGui::InputTextWithHint("##line", "a command, or help", &line, flags, EditLine, this)) return;
    // Enter ends the editing, so the field just drawn gets the focus back for the next command.
    ImGui::SetKeyboardFocusHere(-1);
    recalled = 0;
    if (line.empty()) return;
    entered.push_back(std::exchange(line, {}));
    DeveloperConsole::Run(entered.back());
}

// Tab replaces the whole line with the first match in alphabetical order, plus a space for the
// arguments. Up and Down move `recalled`, counted from the newest: with 3 lines entered, the first
// Up shows `entered[2]`, the third `entered[0]`, and further ones stay there. Back at 0, the line
// becomes empty.
int ConsoleScreen::EditLine(ImGuiInputTextCallbackData* data) {
    auto& screen = *static_cast<ConsoleScreen*>(data->UserData);
    std::string text;
    if (data->EventFlag == ImGuiInputTextFlags_CallbackCompletion) {
        const auto matches = DeveloperConsole::Matches({data->Buf, static_cast<std::size_t>(data->BufTextLen)});
        if (matches.empty()) return 0;
        text = matches.front() + " ";
    } else {
        const auto count = screen.entered.size();
        if (data->EventKey == ImGuiKey_UpArrow) {
            screen.recalled = std::min(count, screen.recalled + 1);
        } else if (screen.recalled > 0) {
            --screen.recalled;
        }
        if (screen.recalled > 0) text = screen.entered[count - screen.recalled];
    }
    // ImGui owns the text during editing, so changes go through `data` and not through `line`.
    data->DeleteChars(0, data->BufTextLen);
    data->InsertChars(0, text.c_str());
    return 0;
}

}  // namespace Engine
