/// <summary>
/// Checks which markers the mini-map and the large map show, where they sit, and how the large map
/// opens and closes. Tests put players, objects or NPCs on the field through the managers, advance
/// time so that the map refreshes, then count or measure the active marker images. Distant players
/// come from a radar answer of the fake server instead, and must not be drawn twice once they are
/// present as real players. Mouse and touch input is simulated for the opening, closing, drag and
/// pinch cases.
/// </summary>
public class MiniMapTests : HudTest
{
    /// <summary>
    /// Searched anew at each use, so counts and indexes reflect the current moment. Inactive images
    /// are left out, which is how a marker that is hidden rather than destroyed still counts as
    /// gone.
    /// </summary>
    Image[] Icons => [.. screen.Object.FindDeep("iconLayerRoot")!.GetAllBelow<Image>(withInactive: false).Where(image => image.Object.Name == "iconTemplate")];

    /// <summary>
    /// Adds a player of the own team and raises onAdd once the player exists. The seat doubles as
    /// the player number, so the friend entry with number 5 matches a player arriving on seat 5.
    /// </summary>
    static FieldPlayerController Arrive(int seat, Vector3 at)
    {
        var other = SceneManager.opcManager.AddNewOPC(
            new() { inSeatNumber = seat, inPlayerNo = seat, inCharaName = "Suli", teamType = own.teamType },
            at, Vector3.Zero, false);
        SceneManager.opcManager.onAdd.Raise(other);
        return other;
    }

    [Fact]
    public void MiniMapShowsOtherPlayersAtTheirPositions()
    {
        Arrive(5, new(4, 0, 6));
        GameLoop.Step(0.3);
        var icon = Assert.Single(Icons);
        // On the map, left is +x and down is +z.
        var place = Center(icon) - Center(Part<Image>("playerIcon"));
        // The player stands at x 4, z 6, so the marker must lie left and below with X / Y near 4 /
        // 6 = 0.667, which shows that both axes use the same scale. The limits of 8 and 12 demand
        // more than two map units per world unit.
        Assert.True(place is { X: < -8, Y: < -12 } && Math.Abs(place.X / place.Y - 4f / 6) < 0.05f, $"{place}");
    }

    [Fact]
    public void MiniMapMarksFriendsAndRemovesDepartedPlayers()
    {
        var other = Arrive(5, new(4, 0, 6));
        GameLoop.Step(1.2);
        // Remembered before the friend entry exists, because the test needs only a change of
        // colour, not a particular one.
        var stranger = Icons[0].Color;
        game.friendDatas.friendInfoList.Add(new() { inCharaNo = 5 });
        GameLoop.Step(1.2);
        Assert.NotEqual(stranger, Icons[0].Color);
        SceneManager.opcManager.Remove(other);
        GameLoop.Step(1);
        GameLoop.Step(1);
        Assert.Empty(Icons);
    }

    [Fact]
    public void MiniMapShowsDistantPlayersReportedByServer()
    {
        MapRadarResponsePacket.MapRadarElement At(int seat, int team) => new() { seatNo = seat, teamType = team, pos = new(8, 0, seat) };
        // Of these five entries only seat 7 gets a marker. The others are the player's own seat,
        // an entry with team 0, a monster's seat and an entry with team 255.
        server.Answer<MapRadarRequest>(_ => new MapRadarResponsePacket { dataS = [At(OwnSeat, 1), At(7, 1), At(8, 0), At(FirstMonster, 1), At(9, 255)] });
        screen.UpdateMap(null);
        Step(3);
        Assert.Single(Icons);
        // Another player at the same position also gets a marker, on the mini-map and on the large map.
        var other = Arrive(10, new(8, 0, 7));
        screen.minimap.enableLargeMap = true;
        screen.minimap.OnClickButton();
        Step(40);
        // The radar entry for seat 7 and the player on seat 10 share the position x 8, z 7. Both
        // markers must exist, or the second index would throw.
        Assert.Equal(Center(Icons[0]), Center(Icons[1]));
        SceneManager.opcManager.Remove(other);
        screen.minimap.CloseImmediate();
        // Seat 7 now arrives in person where the radar reported it. One marker must remain, so the
        // radar entry gives way to the real player.
        Arrive(7, new(8, 0, 7));
        GameLoop.Step(0.3);
        GameLoop.Step(0.3);
        Assert.Single(Icons);
    }

    [Fact]
    public void MiniMapMarksObjectsWithIconWhileTheyExist()
    {
        var things = new[] { "", "item-bell" }
            .Select(picture =>
                FieldObjectController.Create(new("thing"), new() { position = new(2, 0, 2), icon_name = picture }))
            .ToList();
        things.ForEach(SceneManager.fieldObjectManager.onAdd.Raise);
        GameLoop.Step(0.3);
        // Only the object with an icon name is marked; that it is things[1] shows below, where
        // deleting it leaves no marker.
        Assert.Single(Icons);
        things[1].Delete();
        GameLoop.Step(0.3);
        GameLoop.Step(0.3);
        Assert.Empty(Icons);
    }

    [Fact]
    public void ClickingMiniMapOpensLargeMapIfAllowed()
    {
        var map = screen.minimap;
        map.enableLargeMap = false;
        map.OnClickButton();
        Assert.False(map.isOpen);
        map.enableLargeMap = true;
        // Taken while the map is small, to prove after closing that the map has returned to its
        // old place.
        var place = Center(Part<Image>("playerIcon"));
        Click(Part<Button>(screen, "Press"));
        // Opening takes time, so the position is measured only after these steps.
        Step(40);
        Assert.True(map.isOpen);
        Assert.InRange(Vector2.Distance(new(960, 540), Center(Part<Button>(screen, "Press"))), 0, 2);
        // Clicks the button with a cross in the corner, which closes the large map.
        Click(Part<Image>("mapMinusIcon").Object.Children[0].Get<Image>()!);
        Step(40);
        Assert.False(map.isOpen);
        Assert.InRange(Vector2.Distance(place, Center(Part<Image>("playerIcon"))), 0, 1);
    }

    [Fact]
    public void DragAndPinchLeaveLargeMapOpen()
    {
        screen.minimap.enableLargeMap = true;
        screen.minimap.OnClickButton();
        Step(40);
        Input.MoveMouse(new(960, 540));
        Input.SetKey(KeyCode.Mouse0, true);
        Step(2);
        // The button stays down over a move of 100 units, so the release ends a drag and must not
        // be taken for a click that closes the map.
        Input.MoveMouse(new(1060, 540));
        Step(2);
        Input.SetKey(KeyCode.Mouse0, false);
        Step(40);
        Assert.True(screen.minimap.isOpen);

        // Only the second finger moves.
        Input.SetFinger(0, TouchPhase.Began, new(900, 500));
        Step(2);
        Input.SetFinger(1, TouchPhase.Began, new(1000, 600));
        Step(2);
        // The distance between the fingers doubles, from about 141 to about 283, while finger 0
        // stays put.
        Input.SetFinger(1, TouchPhase.Moved, new(1100, 700));
        Step(2);
        Input.SetFinger(1, TouchPhase.Ended, new(1100, 700));
        Input.SetFinger(0, TouchPhase.Ended, new(900, 500));
        Step(40);
        Assert.True(screen.minimap.isOpen);
    }

    [Fact]
    public void LargeMapShowsNamesWithoutOverlap()
    {
        // Three NPCs stand within half a unit of each other, and Nen is far away at z 60, where
        // its name has room.
        foreach (var (name, z) in new[] { ("Juniper of the kites", 6.5f), ("Sorrel of the bells", 6), ("Pip of the fountain", 6.2f), ("Nen", 60) })
            SceneManager.npcManager.AddNewNPCStart(_ => { }, new() { npcNo = (int)z + name.Length, name = name, position = new(0, 0, z), tall = 1.6f });
        Step(5);
        screen.minimap.enableLargeMap = true;
        screen.minimap.OnClickButton();
        Step(40);
        // Juniper, the farthest of the three close NPCs, loses its name. A hidden name is a
        // disabled Text, hence the filter, and sorting makes the result independent of marker
        // order.
        Assert.Equal(["Nen", "Pip of the fountain", "Sorrel of the bells"],
            Icons.Select(icon => icon.Object.GetBelow<Text>()!).Where(text => text.Enabled).Select(text => text.Value).Order());
    }

    [Fact]
    public void CrowdedMiniMapShowsOnlyNearestNpcs()
    {
        // Doubling z before the cast keeps the numbers distinct: 6.5 and 6 give 13 and 12, whereas
        // both would truncate to 6.
        foreach (var z in new[] { 6.5f, 6, 14 })
            SceneManager.npcManager.AddNewNPCStart(_ => { }, new() { npcNo = (int)(z * 2), name = "Pip", position = new(0, 0, z), tall = 1.6f });
        Step(5);
        GameLoop.Step(0.3);
        Assert.Equal(2, Icons.Length);
        screen.minimap.enableLargeMap = true;
        screen.minimap.OnClickButton();
        Step(40);
        // The large map shows the NPC that the small one left out.
        Assert.Equal(3, Icons.Length);
    }
}
