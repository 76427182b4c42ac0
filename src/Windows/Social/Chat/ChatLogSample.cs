/*
 * Gives the window preview a chat log to show without a running game. Register hands over a
 * callback at module load, which adds one cell to the page for each entry in Lines and bypasses
 * ChatLogController.
 */
using System.Runtime.CompilerServices;

namespace GELM;

/// <summary>Sample data for the window preview: a chat log.</summary>
static class ChatLogSample
{
    /// <summary>
    /// Each type used here must be known to ChatTypeInfo, because the lookup result is taken as not
    /// null.
    /// </summary>
    static readonly (ChatType type, string name, string text)[] Lines =
    [
        (ChatType.SAY, "Mirel", "Two more for the harbour run?"), (ChatType.SHOUT, "Torvan the Patient", "Kites! Fresh kites at the east quay!"),
        (ChatType.WHIS, "Suli", "Wait for me, I am still at the loom. It will take a while, since the ribbon is torn and nobody here has thread of that colour."),
        (ChatType.CHAT_ROOM, "Mirel", "Is it up?"), (ChatType.WORLD, "Linden", "Good night, everybody."),
    ];

    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<ChatLogContentView>(page =>
    {
        foreach (var (type, name, text) in Lines)
        {
            var cell = page.AddCell();
            cell.UpdateContent(new(LanguageType.English, ChatTypeInfo.GetChatTypeInfo(type)!, name, text, -1, 0, Clock.LocalTime.UtcDateTime, -1));
            // Hidden because ChatLogController, which gives the button its action, is not involved
            // here.
            cell.translationButton.Object.Active = false;
        }
    });
}
