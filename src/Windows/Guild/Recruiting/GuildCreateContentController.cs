using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// The page on which players found a guild. It is kept while the window is open, so that a typed name survives a visit to other pages.
/// </summary>
public sealed class GuildCreateContentController : Component
{
    FrameWindowController frameWindowController = null!;
    ContractConfirmContentView contentView = null!;
    string inputName = "";

    public static GuildCreateContentController Create(FrameWindowController window)
    {
        var founding = window.Object.GetOrAdd<GuildCreateContentController>();
        founding.frameWindowController = window;
        return founding;
    }

    public ContractConfirmContentView CreateContentView() => contentView = ContractConfirmContentView.Create();

    public void OnStartContent()
    {
        var price = GuildUtil.PriceOfGuildCreate();
        var level = GuildUtil.LevelOfGuildCreate();
        var own = PlayerController.inst.playerStatus;
        var isRich = own.money >= price;
        var isGrown = own.level >= level;
        contentView.message.Value = GetStringTable(GuildCreateUI2);
        contentView.conditionsTitle.Value = GetStringTable(GuildCreateUI3);
        contentView.inputTitleText.Value = GetStringTable(GuildCreateUI7);
        contentView.placeholder.Value = Compose(() => $"{GetStringTable(GuildCreateUI8)} ({GetStringTable(GuildCreateUI9)})");
        contentView.ClearConditions();
        contentView.AddConditions(GetStringTable(GuildCreateUI4), isMet: true);
        contentView.AddConditions(GetStringTable(GuildCreateUI5, $"{price:#,0}", $"{own.money:#,0}"), isRich);
        contentView.AddConditions(GetStringTable(GuildCreateUI6, level, own.level), isGrown);
        contentView.inputField.CharacterLimit = GuildUtil.GUILD_NAME_CHARACTER_LIMIT;
        contentView.inputField.SetSilently(inputName);
        ShowName(inputName);
        contentView.inputField.OnValueChanged.Clear();
        contentView.inputField.OnValueChanged.Add(ShowName);
        contentView.inputField.OnEndEdit.Clear();
        contentView.inputField.OnEndEdit.Add(text => contentView.inputField.SetSilently(inputName = GuildUtil.RegulationCheckForGuildName(text)));
        contentView.decideButton.OnClick.Clear();
        contentView.decideButton.OnClick.Add(OnClick_CreateButton);
        contentView.decideButton.Interactable = isRich && isGrown;
    }

    // Suggests a name, so that players with a gamepad need not type one. It replaces an earlier suggestion, but never the player's own name.
    void OfferName()
    {
        var offered = OfferedGuildNames.Split(',');
        if (inputName.Length > 0 && !offered.Contains(inputName))
            return;
        string[] others = [.. offered.Except([inputName])];
        inputName = others[GameRandom.Range(0, others.Length)];
        contentView.inputField.SetSilently(inputName);
        ShowName(inputName);
    }

    // Shows the name on the button as it will be stored, because names that are too long are cut. Pressing the button founds the guild at
    // once for its price.
    void ShowName(string typed)
    {
        var name = Markup.Escape(GuildUtil.RegulationCheckForGuildName(typed));
        contentView.decideButtonText.Value = name.Length > 0 ? GetStringTable(GuildCreateUI18, name) : GetStringTable(GuildCreateUI17);
    }

    void OnClick_CreateButton() => StartTask(CreateTask());

    IEnumerator CreateTask()
    {
        var name = inputName;
        var result = GAMEAPIRESULT_FAIL;
        if (name.Length == 0)
        {
            yield return OkDialog.Tell(GuildCreateUI10, GuildCreateUI8);
            OfferName();
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(CommonApi.MakeGuildStart(answer => result = answer, name, GuildUtil.PriceOfGuildCreate()));
        if (result == GAMEAPIRESULT_OK)
            UISoundManager.PlaySound(UISoundManager.SoundType.QuestClear);
        var shown = Markup.Escape(name);
        yield return result switch
        {
            GAMEAPIRESULT_OK => OkDialog.Tell(GuildCreateUI21, Compose(() => $"{GetStringTable(GuildCreateUI11, shown)}\n{GetStringTable(GuildCreateUI12)}")),
            GAMEAPIRESULT_ALREADY_EXIST_SAME_NAME_GUILD => OkDialog.Tell(GuildCreateUI13, GuildCreateUI14, shown),
            GAMEAPIRESULT_INVAILD_PARAMETER => OkDialog.Tell(GuildCreateUI13, GuildCreateUI15),
            GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD => OkDialog.Create(null, GetStringTable(GuildCreateUI13), OwnGuildAlready),
            _ => OkDialog.Tell(GuildCreateUI13, GuildCreateUI16),
        };
        if (result == GAMEAPIRESULT_OK)
            frameWindowController.ShutDown_Public();
        else if (result == GAMEAPIRESULT_ALREADY_EXIST_SAME_NAME_GUILD)
            OfferName();
    }
}
