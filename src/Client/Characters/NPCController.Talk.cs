/*
 * Runs the talk that a tap on an NPC starts. It picks a text by the NPC's text type and the
 * player's level and reincarnations, waits until its window is closed, and then reports the NPC's
 * service, if there is one, as not open yet. Meanwhile the game is blocked and the main screen
 * hidden, which the finally block undoes.
 */
using System.Collections;

// What somebody says who is spoken to. Shops and other services are still to come.
public partial class NPCController
{
    bool m_isUpdateTask;

    public TaskHandle ExecNPCTap() => StartTask(ExecNPCTapTask());

    IEnumerator ExecNPCTapTask()
    {
        // Leaves before the try block, so a second tap cannot release the flags of a talk that is
        // still running.
        if (m_isUpdateTask || !UIManager.MainUIVisible)
            yield break;
        (m_isUpdateTask, SceneManager.invalidGamePlay, UIManager.MainUIVisible) = (true, true, false);
        try
        {
            var texts = GlobalResources.instance.npcTextData;
            var (level, reincarnations) = (PlayerController.inst.playerStatus.level, PlayerController.inst.ReincarnationCount);
            var text = NpcElement.textType switch
            {
                NPCElement.NpcTextType.Rundom => texts.GetRandomText(NpcElement.npcNo, level, reincarnations),
                NPCElement.NpcTextType.Normal => texts.GetText(NpcElement.npcNo, level, reincarnations),
                _ => "",
            };
            // message1 stands in for other text types and for an empty result; if it is empty too,
            // no window opens.
            if (text.Length == 0)
                text = NpcElement.message1;
            if (text.Length > 0)
            {
                var window = PagedMessageWindow.Create(null);
                window.SetMessageInfo(text, NpcElement.name, this);
                yield return new Until(() => !window.Exists());
            }
            if (NpcElement.npcType != NPCType.None)
                NotOpenYet.Tell($"what {NpcElement.name} offers");
        }
        finally
        {
            (m_isUpdateTask, SceneManager.invalidGamePlay, UIManager.MainUIVisible) = (false, false, true);
        }
    }
}
