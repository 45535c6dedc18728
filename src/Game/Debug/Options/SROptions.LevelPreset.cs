/*
 * Holds the gold, weapon and hats that go with each level, for the jump in JumpToLevel. Of finds
 * the preset, and Apply moves the player to the world before it sets the belongings and asks for a
 * save. Apply needs the controllers to exist, so it must not be called while the game is loading.
 */
namespace Grimhold.Debug;

public sealed partial class SROptions
{
    /// <summary>What a player usually owns when he arrives at a level.</summary>
    public sealed record LevelPreset(
        long GoldAmount, WeaponType? PreviousLevelWeapon, int MaxWeaponLevel, int MaxHatIndex)
    {
        /// <summary>
        /// The position is the level minus 1, so the order matters: the first row is level 1, the
        /// last level 11.
        /// </summary>
        private static readonly LevelPreset[] All =
        [
            new(1000, null, 0, 0),
            new(2000, WeaponType.Gun, 5, 1),
            new(3000, WeaponType.MicroSMG, 5, 2),
            new(5000, WeaponType.ARiffle, 5, 3),
            new(8000, WeaponType.Shotgun, 5, 4),
            new(9000, WeaponType.Shotgun, 5, 5),
            new(10000, WeaponType.Shotgun, 5, 6),
            new(11000, WeaponType.Shotgun, 5, 7),
            new(12000, WeaponType.Shotgun, 5, 8),
            new(13000, WeaponType.Bazooka_Gold, 5, 9),
            new(14000, WeaponType.Crossbow_Gold, 5, 10),
        ];

        /// <summary>
        /// A level of 0 or less, or one past the table, gives null instead of throwing.
        /// </summary>
        public static LevelPreset? Of(int level) => All.ElementAtOrDefault(level - 1);

        /// <summary>Moves the player to a world with these belongings. The caller restarts the scene.</summary>
        public void Apply(int world)
        {
            LevelController.instance.TransferToLevel(world);
            ApplyGold();
            ApplyWeapon(world);
            ApplyHats();
            DataManager.Instance.SaveNextFrame();
        }

        /// <summary>Raises the weapon as far as that world allows. A premium weapon is never given away.</summary>
        public void ApplyWeapon(int world)
        {
            var weapons = WeaponsController.instance;
            if (PreviousLevelWeapon is not { } type) return;
            if (weapons.GetWeaponDataByType(type) is not { IsPremium: false } data) return;

            var settings = WorldsController.instance.GetWorld(world - 1)?.worldGlobalSettings;
            // A limit listed for this weapon wins. If the settings list none, the number of the
            // weapon's levels is the cap; if there are no settings, MaxWeaponLevel is. With a
            // MaxWeaponLevel of 5 and a limit of 3, the weapon goes to 3.
            var cap = settings?.worldUpgradesLimitsSettings.upgradeLimitSettings
                .Where(limit => limit.weaponType == type).Select(limit => limit.maxLvl)
                .FirstOrDefault(data.weaponLevelDatas.Length) ?? MaxWeaponLevel;
            weapons.OnWeaponUpgraded(type, Math.Min(MaxWeaponLevel, cap));
        }

        private void ApplyHats()
        {
            var hats = HatsController.instance;
            // MaxHatIndex is an index, hence the + 1: with 0 the first hat is still unlocked.
            // Premium hats are left out before counting, so they take up no place.
            foreach (var hat in hats.skinDatas.Where(hat => !hat.isPremium).Take(MaxHatIndex + 1))
            {
                if (!hat.isOpen) hats.UnlockHat(hat.skinID);
            }
        }

        private void ApplyGold()
        {
            const LootType coin = LootType.Coin_1;

            var wallet = PlayerLootCollector.instance.lootContainer;
            var placement = new AnalyticsPlacement(Placement.debug, "QA_LevelJump");
            // The wallet ends at GoldAmount, from above as well: with 2000 wanted and 2600 owned,
            // missing is -600 and 600 is withdrawn.
            var missing = GoldAmount - wallet.GetContainerLootData(coin).amount;
            if (missing > 0) wallet.AddLoot(coin, missing, placement);
            else if (missing < 0) wallet.WithdrawLoot(coin, -missing, placement);
        }
    }
}
