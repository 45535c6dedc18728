namespace Grimhold.Content;

/// <summary>What the screens of several missions are made of.</summary>
internal static class MissionWidgets
{
    /// <summary>The clock turns red and ticks for this many of its last seconds.</summary>
    private const float LastSeconds = 5;

    private static readonly Vector2 LeaveSize = new(440, 124);

    public static void BuildExit(CanvasOnMission screen) =>
        screen.AddRoundButton("Exit", Icons.Door, ButtonColor.Red, HudLayout.ButtonSize)
            .At(Anchor.TopLeft, HudLayout.Edge, -HudLayout.ColumnTop)
            .OnClick.Wire(screen, it => it.EnableExitMissionPopup());

    /// <summary>Shows a mission's countdown on the heads-up display, and returns the row in which it stands.</summary>
    public static Row AddMissionClock(this Scene scene, CountDown countDown, float drop = 0)
    {
        var row = scene.AddToHud(HudSlot.MissionBar).AddRow("Clock", spacing: 30).Sized(HudLayout.BarWidth, 96)
            .On(Anchor.Center, 0, -drop);

        countDown.cdText = row.AddCounter("Time", Icons.Clock).Sized(300, 96).Label;
        countDown.onTick.Wire(countDown.cdText, WarnOfEnd);
        scene.Find<UI.Legacy.UIManager>()!._missionTimer = row.Object.Add(new CanvasMissionTimer());
        return row;
    }

    /// <summary>Counts as over until it is first started. The missions' controller switches it on.</summary>
    public static HTimer.Timer AddCooldown(this SceneObject owner, string key, SerializableTimeSpan length) =>
        owner.Add(new HTimer.Timer
        {
            keyName = key,
            maxSeconds = (int)length.TimeSpan().TotalSeconds,
            activeOnCreate = true,
            Enabled = false,
        });

    public static Image AddCooldownPill(this SceneComponent parent, HTimer.Timer cooldown)
    {
        var pill = parent.AddCounter("Cooldown", Icons.Clock, cooldown.timeString).Sized(230, 64);
        pill.Icon.Sized(70);
        pill.Label.Stretch(76, 6, 16, 10).Size = 34;
        cooldown.timerTexts.Add(pill.Label);
        return pill.Require<Image>();
    }

    /// <summary>A line such as "Starts over in 05:12:40".</summary>
    public static DailyTimerLabel AddDailyTime(this Rect line, string captionKey)
    {
        line.AddLabel("Caption", captionKey, TextStyles.Note, Anchor.Right).Stretch(0, 0, 380, 0);
        return line.AddLabel("Time", "", TextStyles.Heading, Anchor.Left).AlongRight(360).Object
            .Add(new DailyTimerLabel());
    }

    /// <summary>An icon in front of turning rays, at the top of a sheet.</summary>
    public static Image AddEmblem(this Rect body, Sprite? icon, bool shines = true) =>
        body.AddStage(380, raysSize: shines ? 400 : 0).AddIcon("Emblem", icon, 290);

    public static PurchaseButtonRewardedVideo AddMissionVideo(
        this SceneComponent parent, string name, AdsPlacementType placement)
    {
        var video = parent.AddVideoPurchase(name, placement);
        video.analyticsPlacement = new(Placement.rv, $"{placement}");
        return video;
    }

    /// <summary>The video that pays a mission's rewards once more.</summary>
    public static PurchaseButtonRewardedVideo AddDouble(this Rect body, AdsPlacementType placement)
    {
        var place = body.AddElement("Place").Sized(480, 150);
        place.Object.SetActive(false);
        var video = place.AddMissionVideo("Double", placement).Stretch().Hidden();
        body.Object.Add(new KeptPlace { Button = video.Object, Place = place.Object });
        video.AddImage("Factor", Skin.Badge).Sized(130).On(Anchor.Left, -6, 12).Pulsing()
            .AddLabel("Text", "×2", TextStyles.Title).Stretch(10, 10, 10, 18);

        return video;
    }

    /// <summary>
    /// The space of the button that ends a mission, for a sheet that must not grow when the button appears.
    /// </summary>
    public static Rect AddLeavePlace(this Rect body) => body.AddElement("Leave").Sized(LeaveSize.X, LeaveSize.Y);

    public static TextButton AddLeave(this Rect body, string name, string textKey, ButtonColor color)
    {
        var button = body.AddButton(name, textKey, color).Sized(LeaveSize.X, LeaveSize.Y).At(Anchor.Bottom);
        button.Object.Add(new PopIn());
        button.Object.Add<EscapeAnswer>();
        return button;
    }

    /// <summary>The strip of gear shards, which is there only if some were won.</summary>
    public static GearMissionRewardsVisual AddShardStrip(this Rect body)
    {
        var strip = body.AddElement("Gear").Sized(0).AddMissionShards();
        strip.ParentGearSize = strip.Rect.SizeDelta;
        return strip;
    }

    /// <summary>Fills a panel of two ways to pay with its buttons.</summary>
    public static void AddPayments(this Row row, VideoOrGemsOffer offer, AdsPlacementType placement, Vector2 size)
    {
        offer.lootPurchaseButton = row.AddLootPurchase("Gems").Sized(size.X, size.Y);
        offer.lootPurchaseButton.analyticsPlacement = new(Placement.mission_daily_weekly, $"{placement}");
        offer.rewardedPurchaseButton = row.AddMissionVideo("Video", placement).Sized(size.X, size.Y);
        row.Object.Add(new Group());
        row.Object.Add(new PurchaseLock());
    }

    private static void WarnOfEnd(Label clock, float secondsLeft)
    {
        if (secondsLeft > LastSeconds) return;

        clock.Color = 0xFF9A8A;
        clock.Transform.PunchScale(new Vector3(0.3f), 0.3f, vibrato: 2);
        Sound.Play(SoundKeys.QuestStep);
    }
}
