namespace Engine;

/// <summary>Counts changes of all interface objects, so that a frame without any costs two comparisons.</summary>
static class UiChanges
{
    /// <summary>Grows when objects or components come, go, wake, sleep or change places.</summary>
    public static int Structure { get; set; }

    /// <summary>Grows when anything is placed, shaped or coloured anew.</summary>
    public static int Content { get; set; }
}
