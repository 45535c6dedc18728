/*
 * Plays the game with random input and checks that the hero neither leaves the walkable floor nor
 * stops obeying. Each of the six rounds puts him at a random place and lets Fumble do sixty deeds,
 * with AssertIndoors after each one outside loading. LetGoAndCloseAll then releases the hands and
 * leaves open screens, which AssertObeys needs, since a held key or an open window would spoil its
 * measurement. The choices come from one Rng made from the seed, so an added or removed draw
 * changes what follows.
 */
namespace Grimhold.Tests;

/// <summary>Input that no sensible player would give, in any order, with every room open.</summary>
public sealed class RoughPlayTests
{
    private static readonly Key[] Steering = [Key.W, Key.A, Key.S, Key.D];

    [Theory]
    [InlineData(1, 3)]
    [InlineData(3, 2)]
    public void The_hero_stays_indoors_and_obeys_again_whatever_the_hands_did(int world, int seed)
    {
        using var stage = Enter();
        stage.GoToWorld(world);
        var chance = new Rng(seed);

        for (var round = 0; round < 6; round++)
        {
            foreach (var room in AllRooms.Where(room => !room.IsOpen && room.openerDatas.Length > 0)) room.OpenRoom();
            Give(LootType.Coin_1, chance.Int(0, 300));
            var pads = Scenes.FindAll<ActionArea>();
            var open = Array.FindAll(AllRooms, room => room.IsOpen);
            // Rounds 1, 3 and 5 start on an action area if there is one, rounds 0, 2 and 4 at the
            // first door of an open room.
            var place = round % 2 == 1 && pads.Count > 0
                ? pads[chance.Int(0, pads.Count)].Transform.Position
                : open[chance.Int(0, open.Length)].passages[0].Door;

            // A chest stands in the middle of its pad.
            Hero.Position = NavSurface.TryNearest(place, 1.5f, out var floor) ? floor : place;

            for (var deed = 0; deed < 60; deed++)
            {
                Fumble(stage, chance);
                stage.Step(chance.Int(0, 3) == 0 ? chance.Int(1, 90) : 2);
                if (!GameController.isOnLoading) AssertIndoors();
            }

            LetGoAndCloseAll(stage);
            AssertObeys(stage);
        }
    }

    private static void Fumble(Stage stage, Rng chance)
    {
        var place = new Vector2(chance.Float(), chance.Float()) * Screen.Size;
        var key = Steering[chance.Int(0, Steering.Length)];
        switch (chance.Int(0, 24))
        {
            case < 4: Inject(InputEvent.KeyDown(key)); break;
            case < 7: Inject(InputEvent.KeyUp(key)); break;
            // The leading Up ends a touch that an earlier deed left down; this one is left down in
            // turn, so a later Move drags.
            case < 9: Inject(InputEvent.Up(place), InputEvent.Down(place)); break;
            case < 12: Inject(InputEvent.Move(place)); break;
            case < 19: Inject(InputEvent.Up(place), InputEvent.Down(place), InputEvent.Up(place)); break;
            case < 22: stage.Press(Key.Escape); break;
            case 22: stage.Suspend(TimeSpan.FromSeconds(30)); break;
            // The guard draws again only while time runs outside loading, so this strike comes at
            // most about once in 72 deeds; otherwise case 23 does nothing.
            case 23 when !GameController.isOnLoading && Time.Delta > 0 && chance.Int(0, 3) == 0:
                Strike(1_000_000);
                break;
        }
    }

    private static void LetGoAndCloseAll(Stage stage)
    {
        Inject([InputEvent.Up(Vector2.Zero), .. Steering.Select(InputEvent.KeyUp)]);
        for (var tries = 0; tries < 20; tries++)
        {
            stage.Run(1);
            // Waits out loading and a death while time runs. With time stopped a window may be
            // open over the dead hero, so the loop goes on to close it.
            if (GameController.isOnLoading || (PlayerHealth.instance.isDead && Time.Delta > 0)) continue;
            if (PlayerFinishActions.instance.isOnFinish && ClaimButton is { } claim) stage.Press(claim);
            else if (Pointers.HitsAt(Screen.Size / 2).First().Object.Get<BGRaycaster>() is null)
                stage.Press(Key.Escape);
            else if (!PlayerFinishActions.instance.isOnFinish) return;
        }

        Assert.Fail("Escape does not lead back into the game.");
    }

    private static void AssertObeys(Stage stage)
    {
        PlayerHealth.instance.Protect(stage);
        stage.Run(4);
        var start = Hero.Position;
        stage.Run(0.5);
        Assert.True(Vector3.Distance(start, Hero.Position) < 0.3f, "He walks on by himself.");

        // A wall may block some directions, so the farthest distance from the start counts and one
        // free direction is enough.
        var walked = 0f;
        foreach (var key in Steering)
        {
            Inject(InputEvent.KeyDown(key));
            stage.Run(0.3);
            Inject(InputEvent.KeyUp(key));
            walked = MathF.Max(walked, Vector3.Distance(start, Hero.Position));
        }

        Assert.True(walked > 0.5f, $"He cannot be steered at {start}.");
        PlayerHealth.instance.Unprotect(stage);
    }

    private static void AssertIndoors() => Assert.True(
        PlayerHealth.instance.isDead || PlayerFinishActions.instance.isOnFinish
        || NavSurface.TryNearest(Hero.Position, 1.5f, out _) || RoomDropController.instance.IsBuilding,
        $"He is at {Hero.Position}.");

    private static void Inject(params InputEvent[] events)
    {
        foreach (var each in events) Input.Inject(each);
    }
}
