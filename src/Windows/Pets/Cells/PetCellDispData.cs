/// <summary>Data of a pet that a small cell shows.</summary>
public sealed class PetCellDispData
{
    public PetsElement? petElement { get; set; }
    public string name { get; set; } = "";
    public string iconPath { get; set; } = "";
    public string iconFrameName { get; set; } = GameConstants.ICON_FRAME_ITEM;
    public string rarityIconPath { get; set; } = "";
    public string rarity { get; set; } = "";
    public bool isLock { get; set; }
    /// <summary>
    /// Neither Initialize method touches this, so the owner of the data sets it.
    /// </summary>
    public bool isSelect { get; set; }
    public string valueText { get; set; } = "";

    /// <summary>"E" while the pet accompanies the player's character; otherwise empty.</summary>
    public string setStateText { get; set; } = "";
    public Color setStateColor { get; set; }

    /// <summary>
    /// Fills in what is the same for all pets of a kind, and leaves level, lock and mark alone.
    /// </summary>
    public void Initialize(PetsElement element)
    {
        name = element.pet_name;
        iconPath = element.icon_path;
        rarityIconPath = ItemData.GetRankIconPath(element.rank);
        rarity = $"{element.rank}";
    }

    /// <summary>
    /// Leaves the other values as they were if the kind is unknown.
    /// </summary>
    public void Initialize(PetData data)
    {
        petElement = data.petsElement;
        if (petElement is null)
            return;
        Initialize(petElement);
        // Replaces the plain name set by the call above, for example "Fox" by "Fox Lv12".
        name = $"{petElement.pet_name} Lv{data.st_lv}";
        isLock = data.lock_flg;
        // Emptied first, so that reused data lose the mark when the pet no longer accompanies the
        // character.
        setStateText = "";
        if (data.IsTakenBy(PlayerController.inst.playerNo))
        {
            setStateColor = GameConstants.EMark_Color_Main;
            setStateText = "E";
        }
        valueText = PetUtil.GetPetStatusWording(petElement.StatusAt(data.st_lv), lineFeed: false);
    }
}
