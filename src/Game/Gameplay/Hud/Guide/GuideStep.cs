namespace Grimhold.Ui;

/// <summary>The kinds of goal that advance the player in a world.</summary>
public enum WorldGoal
{
    None,

    /// <summary>The hero carries too little for any zone.</summary>
    Collect,

    OpenRoom,

    /// <summary>Pay a zone that is not a room's own.</summary>
    Deliver,

    /// <summary>Turn what the hero carries into what a zone asks for.</summary>
    Exchange,

    /// <summary>A key item lies on the floor.</summary>
    PickUp,

    Button,
    Turrets,

    /// <summary>Outlast waves of enemies.</summary>
    HoldOut,

    /// <summary>The hero is in gas without oxygen.</summary>
    Air,

    /// <summary>The hero is in the cold, and no fire burns near him.</summary>
    Fire,

    Boss,
    Exit,
}

/// <summary>The next thing to do in a world.</summary>
/// <param name="Target">Where to go for it; null if he is there already.</param>
/// <param name="Loot">What he gets there.</param>
public readonly record struct GuideStep(WorldGoal Goal, Transform? Target = null, LootType? Loot = null);

/// <summary>How much of a loot the player has still to find.</summary>
public readonly record struct Lack(LootType Loot, int Amount);
