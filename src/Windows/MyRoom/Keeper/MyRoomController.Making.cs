/*
 * Shows the furniture being made in the home and lets the player collect a finished piece or
 * shorten the work. Refresh asks the server for the housing data, the slots and the held items,
 * then rebuilds the texts and rows. Each row's toggle leads to Choose, which sets the piece that
 * the button acts on. Count updates the remaining times once a second from the finishing times,
 * without asking the server. The button runs Fetch, which ends with another Refresh.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

// Furniture that is being made in the player's home.
public partial class MyRoomController
{
    /// <summary>Slot of the workshop in which a piece is being made, with its finishing time.</summary>
    sealed record CreatingInfo(int frameIndex, MyRoomRecipeElement recipe, DateTimeOffset finishTime)
    {
        /// <summary>
        /// Set by AddCraft before the craft joins the list, so code that goes through crafts can
        /// rely on it.
        /// </summary>
        public TextSubtitleToggleBar? Row { get; set; }
    }

    readonly List<CreatingInfo> crafts = [];
    /// <summary>
    /// Number of held pieces by item number. It is replaced at each Refresh, so that the shortening
    /// dialog starts from the current stock.
    /// </summary>
    Dictionary<int, int> itemStackDic = [];
    CreatingInfo? chosen;
    TaskHandle? countdown;

    IEnumerator Refresh()
    {
        var info = new MyRoomBaseInfo();
        var slots = new MyRoomGetCreateInfoResponsePacket();
        yield return CommonUtilBase.WhileConnecting(Ask());
        ShowHousing(info);
        ShowCrafts(slots);
        contentView.IsShown = true;

        // Runs the three requests one after another under a single wait. The page is filled only
        // after all of them.
        IEnumerator Ask()
        {
            yield return CommonApi.GetMyRoomBaseInfo((_, found) => info = found, self);
            yield return CommonApi.GetMyRoomCreateInfo(reply => slots = reply);
            yield return CommonApi.GetItemStacksStart(found => itemStackDic = found);
        }
    }

    void ShowHousing(MyRoomBaseInfo info)
    {
        var levels = GlobalResources.instance.myRoomLevelUpTableData;
        var text = GetStringTable(MyRoomUI102, info.housing_level);
        // Progress needs a following level with a higher threshold. At the last level only the
        // level itself is shown, and the check also keeps span above zero for the division.
        if (levels.Find(info.housing_level) is { } level && levels.Find(info.housing_level + 1) is { } next && next.exp > level.exp)
        {
            var gained = info.housing_exp - level.exp;
            var span = next.exp - level.exp;
            // With thresholds of 100 and 300 and 150 points, gained is 50 and span is 200, which
            // shows 25% (50/200). The integer division rounds down.
            text = $"{text} · {gained * 100 / span}% ({gained}/{span})";
        }
        contentView.housingLevelText.Value = text;
        var type = GlobalResources.instance.myRoomTypeData.Find(info.myroom_type);
        contentView.myRoomTypeText.Value = type is not null ? GetStringTable(MyRoomUI130) + type.type_name : "";
        contentView.roomSize = type?.room_size_element;
    }

    void ShowCrafts(MyRoomGetCreateInfoResponsePacket slots)
    {
        // Used slots and all slots: 2 active and 3 empty ones give 2 and 5.
        contentView.creatingCountText.Value = GetStringTable(MyRoomUI20, slots.ActiveSlotArray!.Length, slots.ActiveSlotArray.Length + slots.EmptySlotIndexArray!.Length);
        contentView.creatingScrollView.Content!.Object.ClearCopies();
        crafts.Clear();
        foreach (var slot in slots.ActiveSlotArray)
        {
            // A slot with an unknown recipe gets no row, though the count above includes it. The
            // seconds left become a fixed finishing time, so the countdown can go on without new
            // requests.
            if (GlobalResources.instance.myRoomRecipeData.Find(slot.recipe_id) is { } recipe)
                AddCraft(new(slot.slot_index, recipe, Clock.LocalTime.AddSeconds(slot.left_time)));
        }
        // The crafts are new objects after each refresh, so the earlier choice is found again by
        // its slot. If that slot is no longer in use, the first craft is chosen, or none if the
        // list is empty.
        chosen = crafts.Find(craft => craft.frameIndex == chosen?.frameIndex) ?? crafts.FirstOrDefault();
        contentView.detailRootObj.Active = chosen is not null;
        contentView.emptyText.Object.Active = chosen is null;
        contentView.showsRoom = chosen is null;
        // Turning the toggle on calls Choose through the row's handler, which shows the piece and
        // the button's text.
        chosen?.Row!.toggle.IsOn = true;
        RestartTask(ref countdown, Count());
    }

    void AddCraft(CreatingInfo craft)
    {
        craft.Row = UIUtil.CreateUI<TextSubtitleToggleBar>(TextSubtitleToggleBar.templatePath, contentView.creatingScrollView.Content!.Object);
        craft.Row.titleText.Value = craft.recipe.create_item_name;
        craft.Row.toggle.Group = contentView.creatingToggleGroup;
        craft.Row.toggle.Object.GetOrAdd<PressedByFocus>().next = contentView.receivingButton;
        craft.Row.toggle.OnValueChanged.Add(isOn =>
        {
            if (isOn)
                Choose(craft);
        });
        crafts.Add(craft);
    }

    void Choose(CreatingInfo craft)
    {
        chosen = craft;
        contentView.ShowFurniture(craft.recipe.create_item);
        ShowButton();
    }

    /// <summary>
    /// The text follows the same test as Fetch, so the button names what a click will do.
    /// </summary>
    void ShowButton() => contentView.receivingButtonText.Value = GetStringTable(chosen is null || IsReady(chosen) ? MyRoomUI133 : GuildRoomUI140);

    static bool IsReady(CreatingInfo craft) => craft.finishTime <= Clock.LocalTime;

    IEnumerator Count()
    {
        while (crafts.Count > 0)
        {
            // The loop over the list ends before the wait below, so Refresh can clear and refill
            // crafts between two passes.
            foreach (var craft in crafts)
            {
                // Rounds up to whole minutes.
                var left = craft.finishTime - Clock.LocalTime + TimeSpan.FromMinutes(1);
                // Whole hours include days: 25 h 10 min 30 s left becomes 25 h 11 min 30 s after
                // the added minute, and shows 25 and 11, where the Hours property would give 1.
                craft.Row!.subTitleText.Value = IsReady(craft) ? $"<color=red>{GetStringTable(MyRoomUI36)}</color>"
                    : GetStringTable(MyRoomUI22, (int)left.TotalHours, left.Minutes);
            }
            ShowButton();
            yield return new RealSeconds(1);
        }
    }

    /// <summary>
    /// Collects a finished piece, or offers to shorten the work on an unfinished one. The block
    /// keeps the menu and the button from starting anything else meanwhile.
    /// </summary>
    IEnumerator Fetch(CreatingInfo craft)
    {
        using (taskBlockGroup.Block())
        {
            if (!IsReady(craft))
                yield return Shorten(craft);
            else
            {
                // Starts as a failure, so a request that ends without an answer is told as one.
                var result = GAMEAPIRESULT_FAIL;
                yield return CommonUtilBase.WhileConnecting(CommonApi.AcceptMyRoomRecipe(answer => result = answer, craft.frameIndex));
                yield return result switch
                {
                    GAMEAPIRESULT_OK => OkDialog.Tell(MyRoomUI37, MyRoomUI38, craft.recipe.create_item_name),
                    GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => OkDialog.Tell(MyRoomUI39, MyRoomUI40),
                    _ => OkDialog.Tell(MyRoomUI39, MyRoomUI41),
                };
            }
        }
        // Runs after every outcome, even a cancelled dialog or a refusal, so the page matches the
        // server again.
        yield return Refresh();
        // No row is left to hold the focus, so it moves to the menu.
        if (chosen is null)
            CanvasManager.instance.LeadTo(contentView.firstControl);
    }
}
