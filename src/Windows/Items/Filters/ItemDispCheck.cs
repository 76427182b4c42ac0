using static ItemElement;

/// <summary>A check beside a list of items: while it is on, the items for which it stands are shown.</summary>
public partial class ItemDispCheck : Component
{
    List<NewItemKind>? _kind;

    public List<NewItemKind>? Kinds => _kind;
    public List<NewItemSubKind> SubKindList { get; } = [];
    public List<SpecialKind> SpecialKindList { get; } = [];
    [field: Bound] public Text ButtonName { get; } = null!;
    [field: Bound] public Image? BackGround { get; }
    public Button ButtonObject { get; private set; } = null!;
    public bool isDisp { get; private set; }

    public bool haveMainKind => _kind is not null;

    /// <summary>Whether it stands for whole kinds. Then it only switches the others.</summary>
    public bool isMainKind => SubKindList.Count == 0 && SpecialKindList.Count == 0;

    public void Init(List<NewItemKind>? kinds) => (_kind, ButtonObject) = (kinds, Get<Button>()!);

    public void ChengeDisplay(bool value)
    {
        isDisp = value;
        BackGround?.Object.Active = value;
    }

    public bool HasKind(NewItemKind kind) => _kind?.Contains(kind) ?? false;

    public bool SharesKind(List<NewItemKind>? kinds) => kinds is not null && _kind is not null && _kind.Exists(kinds.Contains);

    public bool SharesSubKind(List<NewItemSubKind> subKinds) => SubKindList.Exists(subKinds.Contains);
}
