using System.Collections;
using System.Runtime.CompilerServices;

public sealed partial class BlackListDatas
{
    public BlackListElement[]? BlackList { get; private set; }
    public bool IsAlreadyGet => BlackList is not null;
    public int BlackListMax => GlobalResources.instance.constData.GetValue("BlackListMaxMember", 50);

    /// <summary>Whether these players are hidden in the current field. In battles everybody sees everybody.</summary>
    public bool isBackListUndispField =>
        GameSystem.inst.dungeonController is not { isBetweenSides: true }
        && !SceneManager.inst.etcConfig.enableBlackListPlayerDisp;

    public IEnumerator GetBlackListInfo()
    {
        yield return CommonApi.BlackListGetStart(list => BlackList = list);
    }

    public bool Contains(int charactor_no) => Array.Exists(BlackList ?? [], player => player.charactor_no == charactor_no);

    /// <summary>False as long as nobody knows: the list was never fetched.</summary>
    public bool NotContains(int charactor_no) => BlackList is not null && !Contains(charactor_no);

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => GameSystem.inst.blackListDatas.BlackList = null);
}
