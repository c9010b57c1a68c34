/*
 * Sorts key presses between the window, the game's keys and the focused text field, and keeps the
 * system's text input in step with that field. Take calls TakeKey for key-down events; GoOn calls
 * FollowTyping after the world's step, so a field that gains focus in a step gets keys only from
 * then on. Typed letters come as text events instead, which Take hands to the same m_Typing.
 */
using SDL;
using static SDL.SDL3;

namespace Marrowick.Engine;

/// <summary>The keyboard, and whatever is typed with it.</summary>
public sealed unsafe partial class Window
{
    ITyping? m_Typing;

    void TakeKey(SDL_KeyboardEvent press)
    {
        var isBack = press.key is SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK;
        var isEnter = press.key is SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER;
        // Other keys may repeat, so a held Backspace goes on deleting.
        if (press.repeat && (isBack || isEnter || press.key == SDL_Keycode.SDLK_F11)) return; // held keys count once
        if (isBack)
        {
            m_World.Keys.PressBack();
            return;
        }
        // Returning here keeps Alt+Enter from also counting as Enter in the game or the text
        // field.
        if (press.key == SDL_Keycode.SDLK_F11 || isEnter && (press.mod & SDL_Keymod.SDL_KMOD_ALT) != 0)
        {
            FillScreen(!FillsScreen);
            return;
        }
        // No return: a text field gets this Enter too, as EditKey.Enter.
        if (isEnter) m_World.Keys.PressEnter();
        if (m_Typing == null) return;
        var command = (press.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
        if (command && press.key == SDL_Keycode.SDLK_V && SDL_GetClipboardText() is { Length: > 0 } copied) m_Typing.Type(copied);
        else if (EditKeyOf(press.key, command) is { } key) m_Typing.Edit(key, (press.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0);
    }

    /// <summary>
    /// Null means no edit: a plain A gives null, Ctrl+A gives SelectAll.
    /// </summary>
    static EditKey? EditKeyOf(SDL_Keycode key, bool command) => key switch
    {
        SDL_Keycode.SDLK_LEFT => EditKey.Left,
        SDL_Keycode.SDLK_RIGHT => EditKey.Right,
        SDL_Keycode.SDLK_HOME => EditKey.Home,
        SDL_Keycode.SDLK_END => EditKey.End,
        SDL_Keycode.SDLK_BACKSPACE => EditKey.Backspace,
        SDL_Keycode.SDLK_DELETE => EditKey.Delete,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => EditKey.Enter,
        SDL_Keycode.SDLK_A when command => EditKey.SelectAll,
        SDL_Keycode.SDLK_C when command => EditKey.Copy,
        SDL_Keycode.SDLK_X when command => EditKey.Cut,
        _ => null,
    };

    /// <summary>Opens and closes the system's input method with the game's text fields, and hands over what was copied.</summary>
    void FollowTyping()
    {
        // Comes before the early return below, as copying usually leaves the focus unchanged.
        if (m_World.Keys.Copied is { } copied)
        {
            SDL_SetClipboardText(copied);
            m_World.Keys.Copied = null;
        }
        if (m_Typing == m_World.Keys.Typing) return;
        m_Typing = m_World.Keys.Typing;
        if (m_Typing == null)
        {
            SDL_StopTextInput(m_Window);
            return;
        }
        var corners = m_Typing.Area.WorldCorners();
        var density = SDL_GetWindowPixelDensity(m_Window);
        // ToWindow gives pixels but SDL wants window units: at density 2, pixel 600 becomes 300.
        var from = m_World.ToWindow(corners[1]) / density;
        var to = m_World.ToWindow(corners[3]) / density;
        var area = new SDL_Rect { x = (int)from.X, y = (int)from.Y, w = (int)(to.X - from.X), h = (int)(to.Y - from.Y) };
        SDL_SetTextInputArea(m_Window, &area, 0);
        SDL_StartTextInput(m_Window);
    }
}
