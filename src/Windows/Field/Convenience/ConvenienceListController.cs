/*
 * Lists the destinations of one category and starts the action of the one that is clicked. Create
 * puts the controller on a new ConvenienceView, and the caller then fills it with UpdateContent. A
 * click passes OnSelectCell, which ignores it while another choice is in progress, and reaches
 * Select, which picks the action by lock state and function type. When the list closes, it reports
 * a WindowResult to its creator and destroys itself.
 */
using System.Collections;
using static GameConstants;
using static StringTable.TableData;

namespace GELM;

/// <summary>Destinations of one category of the Travel menu. Locked destinations are grey and say why.</summary>
public sealed partial class ConvenienceListController : Component
{
    const string blockKey = "OnClickCell";
    static readonly Color Closed = new(0.86f, 0.85f, 0.82f), ClosedText = new(0.42f, 0.42f, 0.46f);

    readonly TaskBlockGroup taskBlockGroup = new();
    ConvenienceView _contentView = null!;
    Action<WindowResult>? resultAction;

    /// <summary>
    /// The callback is stored after the component has been added. That is early enough, because
    /// OnCreate only registers a handler that reads it later.
    /// </summary>
    public static ConvenienceListController Create(Action<WindowResult>? resultAction)
    {
        var list = ConvenienceView.Create().Object.Add<ConvenienceListController>();
        list.resultAction = resultAction;
        return list;
    }

    /// <summary>Whether a destination of the Travel menu is unlocked for the player.</summary>
    public static bool CheckConditionClear(SystemMenusElement element) =>
        (element.dispQuestID <= 0 || GameSystem.inst.questData.CheckQuestClear(element.dispQuestID))
        && (element.dispAchieveID <= 0 || GameSystem.inst.achieveData.CheckAchieveClear(element.dispAchieveID));

    /// <summary>
    /// Meant to be called once per list, since it adds cells and does not remove earlier ones.
    /// </summary>
    public void UpdateContent(string categoryName, List<SystemMenusElement> rows)
    {
        _contentView.titleText.Value = StringTable.GetStringTable(SystemMenuUI1, categoryName);
        foreach (var row in rows.Where(row => !IsHere(row)).OrderBy(row => row.id))
        {
            // The state is read once and captured by the cell, so colour and click always agree
            // while the list is open.
            var isOpen = CheckConditionClear(row);
            var cell = _contentView.AddCell(row.name, () => OnSelectCell(row, isOpen));
            if (!isOpen)
            {
                // Only the colours change. The cell can still be clicked, and Select then explains
                // what is missing.
                cell.button.TargetGraphic!.Color = Closed;
                cell.titleText.Color = ClosedText;
            }
        }
        _contentView.scrollRect.VerticalNormalizedPosition = 1;
    }

    /// <summary>
    /// Hides the map the player is already on. Rows for an NPC on that map stay, as they still lead
    /// somewhere.
    /// </summary>
    static bool IsHere(SystemMenusElement row) => row.functionType == SystemMenusElement.FunctionType.Field && row.number == NetManager.inst.channelFieldNo;

    public void OnCloseWindow(WindowResult result)
    {
        // The result must be reported before the object is destroyed, because the menu waits for
        // the list to be gone and then reads the result.
        resultAction?.Invoke(result);
        Object.Destroy();
    }

    protected override void OnCreate()
    {
        _contentView = Get<ConvenienceView>()!;
        _contentView.closeButtonText.Value = StringTable.GetStringTable(BackUI1);
        _contentView.closeButton.OnClick.Add(() => OnCloseWindow(WindowResult.Back));
    }

    protected override void OnDestroy() => taskBlockGroup.Dispose();

    void OnSelectCell(SystemMenusElement systemMenuElement, bool isClearCondition)
    {
        // The block itself is taken at the start of Select and released when that task ends, so a
        // second click in between is dropped.
        if (!taskBlockGroup.CheckBlock(blockKey))
            StartTask(Select(systemMenuElement, isClearCondition));
    }

    IEnumerator Select(SystemMenusElement row, bool isOpen)
    {
        using var block = taskBlockGroup.Block(blockKey);
        var people = GlobalResources.instance.npcData;
        // A locked row shows its conditions. If it names an NPC, the question whether to travel
        // there is added to the text; otherwise MoveToNpc gets null and shows the text with an OK
        // button only. An open row whose NPC or map is not found matches no branch, and the list
        // stays as it is.
        if (!isOpen)
        {
            var helper = people.Find(row.transportNPCNo);
            yield return MoveToNpc(helper, ConditionText(row) + (helper is null ? "" : "\n" + StringTable.GetStringTable(SystemMenuUI3, helper.name)));
        }
        else if (row.functionType == SystemMenusElement.FunctionType.NPC
            && people.Find(npc => npc.npcType == (NPCType)row.npcType && npc.shopNos.Contains(row.number)) is { } keeper)
            yield return UseNpc(keeper);
        else if (row.functionType == SystemMenusElement.FunctionType.Field && GlobalResources.instance.fieldData.Find(row.number) is { } field)
            yield return MoveToField(field);
        else if (row.functionType == SystemMenusElement.FunctionType.NPCTransfer && people.Find(row.number) is { } somebody)
            yield return MoveToNpc(somebody, StringTable.GetStringTable(SystemMenuUI3, somebody.name));
    }

    static string ConditionText(SystemMenusElement row)
    {
        // Each condition adds a heading, a name and an empty line. With a quest alone, the text
        // ends in a line break, so the question that Select may append stands apart by one blank
        // line.
        List<string> lines = [StringTable.GetStringTable(TransportUI5)];
        if (row.dispQuestID > 0 && GlobalResources.instance.questData.Find(row.dispQuestID) is { } quest)
            lines.AddRange([StringTable.GetStringTable(TransportUI6), quest.name, ""]);
        if (row.dispAchieveID > 0 && GlobalResources.instance.achievementData.Find(row.dispAchieveID) is { } achievement)
            lines.AddRange([StringTable.GetStringTable(TransportUI7), achievement.name, ""]);
        return string.Join('\n', lines);
    }
}
