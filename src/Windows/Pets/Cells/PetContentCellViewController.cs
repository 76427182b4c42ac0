/// <summary>Fills a row with one of the player's pets.</summary>
public sealed class PetContentCellViewController : Component
{
    const string path = "GELM/Pet/PetContentCellView";

    /// <summary>
    /// Starts as an empty pet, so that reading PetData before the first assignment does not give
    /// null.
    /// </summary>
    PetData petData = new();

    /// <summary>Raised when the row is clicked: the first event for the list, the second for the window that created the row.</summary>
    public event Action<PetContentCellViewController>? OnClickBefore, OnClick;

    public PetContentCellView View { get; set; } = null!;
    public bool IsSelected { get; private set; }

    public PetData PetData
    {
        get => petData;
        // Assigning a pet also redraws the row, so View must be set first.
        set
        {
            petData = value;
            UpdatePetData(value);
        }
    }

    public static PetContentCellViewController Create(PetData petData, Action<PetContentCellViewController> onClick)
    {
        var view = UIUtil.CreateUI<PetContentCellView>(path);
        var cell = view.Object.Add<PetContentCellViewController>();
        // View comes before PetData, because the setter below writes to its controls.
        cell.View = view;
        cell.PetData = petData;
        cell.OnClick += onClick;
        view.MainButton.OnClick.Add(() =>
        {
            // The list updates its choice first, so the window's handler already sees the new
            // IsSelected and CurrentSelect.
            cell.OnClickBefore?.Invoke(cell);
            cell.OnClick?.Invoke(cell);
        });
        return cell;
    }

    /// <summary>Shows a pet without storing it in the row.</summary>
    public void UpdatePetData(PetData pet)
    {
        View.LockIcon.Object.Active = pet.lock_flg;
        // The player is checked for existence first, because the row may be drawn while there is
        // none.
        View.SetText.Object.Active = PlayerController.inst.Exists() && pet.IsTakenBy(PlayerController.inst.playerNo);
        // Redrawing keeps the choice, since IsSelected belongs to the row and not to the pet.
        View.CheckImage?.Object.Active = IsSelected;
        var isKnown = pet.petsElement is not null;
        View.Icon.Object.Active = isKnown;
        View.ReralityIcon.Object.Active = isKnown;
        // Without a known kind there is no name, rarity or bonus, so the row shows the pet's
        // number and level and clears the other texts, which may hold those of an earlier pet.
        if (pet.petsElement is not { } kind)
        {
            View.MainText.Value = $"{pet.pet_no} Lv{pet.st_lv}";
            View.LevelText.Value = "";
            View.ReralityText.Value = "";
            return;
        }
        View.MainText.Value = $"{kind.pet_name} Lv{pet.st_lv}";
        View.LevelText.Value = StatusLine(kind, pet.st_lv);
        View.ReralityText.Value = $"{kind.rank}";
        SpritePackManager.instance.GetSprite(View.ReralityIcon, SpritePackManager.AtlasType.Icon, ItemData.GetRankIconPath(kind.rank));
        View.Icon.SetPetIcon(kind);
    }

    public void OnSelect() => Select(true);
    public void UnSelect() => Select(false);

    /// <summary>
    /// Changes only this row. Keeping a single row chosen is the task of the list.
    /// </summary>
    void Select(bool isSelected)
    {
        IsSelected = isSelected;
        View.CheckImage?.Object.Active = isSelected;
    }

    // Text with the bonuses of a pet. Life and skill energy come first.
    static string StatusLine(PetsElement kind, int level)
    {
        var labels = PetUtil.GetStatusTexts();
        var values = PetUtil.GetStatusValues(kind.StatusAt(level));
        // The numbers are positions in both arrays, in display order. If only values[0] = 3 and
        // values[5] = 50 differ from 0, the line shows the entry with 50 and then the one with 3.
        // Bonuses of 0 are left out.
        return string.Join(' ', ((int[])[5, 6, 0, 1, 2, 3, 4]).Where(i => values[i] != 0).Select(i => $"<color=yellow>{labels[i]}:{values[i]}</color>"));
    }
}
