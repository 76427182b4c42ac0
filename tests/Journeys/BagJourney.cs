using GELM;

/// <summary>Base class for end-to-end tests in which the player uses items in the bag.</summary>
public abstract class BagJourney : HuntJourney
{
    // Returns the last item list, which is the topmost. Windows for improving items open above the bag and have such a list as well.
    static ItemListContentView? Things => Scenes.FindComponents<ItemListContentView>().FindLast(page => page.Object.ActiveInHierarchy);

    protected void OpenBag()
    {
        Until(() => IsFree, "a free moment");
        Settle();
        Click(UIManager.inst.mainUI!.gameObject!.FindDeep("ITEM_BAG")!.Get<Button>()!);
        Until(() => Things is { itemList.displayItemUniqueNoCount: > 2 }, "the bag", seconds: 5);
        Settle();
    }

    /// <summary>Opens and closes the bag, after which the client knows what the server has changed in it.</summary>
    protected void LookIntoTheBag()
    {
        OpenBag();
        Leave();
        Settle();
    }

    /// <summary>Selects an item, and clicks one of the buttons below its description.</summary>
    protected void Command(int item, string text)
    {
        Settle();
        Click(Things!.itemList.dispAreaCellDic.Values.First(cell => cell.Item.itemNo == item));
        Settle();
        Click(Things.chosen.ButtonArea.GetAllBelow<Button>(withInactive: false).Single(button => button.Object.GetBelow<Text>()!.Value == text));
        Settle();
    }

    /// <summary>Selects an item, and chooses one of the less common improvements, which are behind the button "More".</summary>
    protected void CommandBehindMore(int item, string text)
    {
        Command(item, "More");
        Dialog<SelectValueDialog>();
        Choose<Toggle>(text);
        Click(Dialog<SelectValueDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
    }

    protected void Give(int item, int count) => OnServer!.Bag.Add(Server.Tables.itemData.Find(item)!, count);

    protected int Count(int item) => Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Where(pile => pile.No == item).Sum(pile => pile.Count);

    /// <summary>Starts a tutorial, and clicks the controls to which the tutorial's hand points until a condition is met.</summary>
    protected void Learn(TutorialActionElement.ActionType kind, string[] parameters, Func<bool>? isSo = null, bool byKeys = false)
    {
        var lessons = GameSystem.inst.tutorialFlowManager;
        // The lesson on awakening first asks the server for the saved sets.
        Until(() =>
        {
            lessons.StartTutorial(new() { id = 99, action = TutorialActionElement.Action.Create(kind, parameters) });
            return lessons.currentTutorialTask is not null;
        }, "the lesson", seconds: 5);
        FollowTheHand(isSo, byKeys);
    }

    /// <summary>
    /// Clicks the controls to which the tutorial's hand points until a condition is met. Without a condition, goes on to the end of the
    /// tutorial.
    /// </summary>
    protected void FollowTheHand(Func<bool>? isSo = null, bool byKeys = false) => Until(() =>
    {
        Talk?.OnBackGroundButton();
        if (UIGuideModalFinger.share.focusTarget.Exists())
        {
            Settle();
            if (UIGuideModalFinger.share.focusTarget is { } target)
            {
                if (byKeys)
                    Press(KeyCode.Return, 0.1);
                else
                    Click(target);
            }
            Settle();
        }
        return isSo?.Invoke() ?? GameSystem.inst.tutorialFlowManager.currentTutorialTask is null;
    }, "where the hand leads", seconds: 90);
}
