/*
 * Fills three mail pages with made-up data for the window preview: the list, an opened letter and
 * the page for writing. Register hands WindowPreview one callback for each page type, and the
 * callbacks set the views directly, without going through a window controller. The list and the
 * opened letter share the array Letters.
 */
using System.Runtime.CompilerServices;

namespace GELM;

/// <summary>Sample data for the window preview: letters.</summary>
static class MailSamples
{
    /// <summary>
    /// One letter is unread and carries an item, the other is read, protected and without one, so
    /// the list shows both kinds of row.
    /// </summary>
    static readonly MailInfo[] Letters =
    [
        new()
        {
            group = MailGroup.Friend, mail_no = 1, player_no = 1204, player_name = "Mirel", title = "For the road", src_append_item_no = 1010027,
            appended_item_no = 1010027, appended_item_count = 3,
            messsage = "Tansy made more tea than two can drink.\nTake some along, and tell me how the hills are.", create_time = new(2026, 10, 3, 18, 20, 0),
        },
        new()
        {
            group = MailGroup.Friend, mail_no = 2, player_no = 311, player_name = "Torvan the Patient", title = "Kites", protected_flg = true, is_already_read = true,
            messsage = "Tomorrow at the harbour, when the bell rings twice. Bring rope.", create_time = new(2026, 10, 1, 9, 5, 0),
        },
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<MailListContentView>(page =>
        {
            // The 1 is the number of unread rows in Letters and has to follow it.
            MailListContentView.SetTabText(page.Tab1, StringTable.TableData.MailMenuUI6, 1);
            MailListContentView.SetTabText(page.Tab2, StringTable.TableData.MailMenuUI7, 0);
            page.Tab1.IsOn = true;
            page.SetBarInfo([.. Letters], null, _ => { });
        });
        WindowPreview.AddSample<MailDetailContentView>(page => page.SetInfo(Letters[0]));
        WindowPreview.AddSample<MailCreateContentView>(page =>
        {
            page.groupSend = false;
            page.SetToCharaName("Mirel");
            page.SetItem(new() { itemNo = 1010027, itemCount = 3 }, 3);
            page.titleInput.Text = "For the road";
            page.messageInput.SetText("How are the hills?");
        });
    }
}
