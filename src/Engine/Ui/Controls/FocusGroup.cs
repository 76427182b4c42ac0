namespace Engine;

/// <summary>
/// Controls that belong together for keys and game pad, such as a list or the page of a window. From one of them, the keys first lead to
/// the others.
/// </summary>
public class FocusGroup : Component;
