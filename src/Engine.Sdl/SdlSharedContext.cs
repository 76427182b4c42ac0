namespace Engine.Sdl;

/// <summary>A context that shares pictures, corners and programs with the current one. It has a window of its own, which nobody sees.</summary>
sealed unsafe class SdlSharedContext : IDisposable
{
    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _context;

    public SdlSharedContext()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 1);
        _window = SDL_CreateWindow("", 16, 16, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        _context = _window is null ? null : SDL_GL_CreateContext(_window);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 0);
    }

    public bool IsMade => _context is not null;

    /// <summary>From now on this thread draws with it, until it leaves.</summary>
    public void Enter() => SDL_GL_MakeCurrent(_window, _context);

    public void Leave() => SDL_GL_MakeCurrent(null, null);

    /// <summary>Only for the thread that made it, once the other one has left.</summary>
    public void Dispose()
    {
        if (_context is not null)
            SDL_GL_DestroyContext(_context);
        if (_window is not null)
            SDL_DestroyWindow(_window);
    }
}
