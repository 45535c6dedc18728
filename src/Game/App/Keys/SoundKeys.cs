/*
 * Gives each key as a constant whose text is the constant's own name, so a misspelt key fails to
 * compile instead of failing at run time. Renaming a constant changes its text as well, so
 * whatever is stored under the old text has to be renamed with it. The values are compile-time
 * constants, copied into the code that uses them, so an assembly built against an old value keeps
 * it until it is rebuilt.
 */
namespace Grimhold;

/// <summary>The keys for <see cref="Sound.Play(string, float, float)"/> and <see cref="Music.Play(string)"/>.</summary>
public static class SoundKeys
{
    /// <summary>
    /// The prefix belongs to the key: the text is "ShotPistol", not "Pistol".
    /// </summary>
    public const string ShotPistol = nameof(ShotPistol);
    public const string ShotSmg = nameof(ShotSmg);
    public const string ShotRifle = nameof(ShotRifle);
    public const string ShotShotgun = nameof(ShotShotgun);
    public const string ShotMinigun = nameof(ShotMinigun);
    public const string ShotFlame = nameof(ShotFlame);
    public const string ShotMagic = nameof(ShotMagic);
    public const string ShotLaser = nameof(ShotLaser);
    public const string ShotRocket = nameof(ShotRocket);
    public const string ShotBow = nameof(ShotBow);
    public const string ShotToy = nameof(ShotToy);
    public const string Slash = nameof(Slash);

    public const string Hit = nameof(Hit);
    public const string RocketHit = nameof(RocketHit);
    public const string Kill = nameof(Kill);
    /// <summary>
    /// EffectKeys.Explosion has the same text, so the string alone does not tell the sound from the
    /// effect. Take the constant from the class that matches the call.
    /// </summary>
    public const string Explosion = nameof(Explosion);
    public const string PlayerHurt = nameof(PlayerHurt);
    public const string Death = nameof(Death);
    public const string Respawn = nameof(Respawn);
    public const string Fever = nameof(Fever);
    public const string BossRoar = nameof(BossRoar);
    /// <summary>
    /// Shares its text with EffectKeys.BossSlam, as Explosion does with its namesake.
    /// </summary>
    public const string BossSlam = nameof(BossSlam);
    public const string BossWarning = nameof(BossWarning);

    public const string TurretBeam = nameof(TurretBeam);
    public const string Zap = nameof(Zap);
    public const string FireBreath = nameof(FireBreath);
    public const string Whirl = nameof(Whirl);
    public const string Crackle = nameof(Crackle);
    public const string Frost = nameof(Frost);
    public const string Breath = nameof(Breath);
    public const string Alarm = nameof(Alarm);
    public const string Toll = nameof(Toll);
    public const string HelperPop = nameof(HelperPop);

    public const string Switch = nameof(Switch);
    public const string Machine = nameof(Machine);
    public const string Knock = nameof(Knock);
    public const string Splinter = nameof(Splinter);
    public const string Rubble = nameof(Rubble);
    public const string Splash = nameof(Splash);
    public const string FerryBell = nameof(FerryBell);
    public const string ChestOpens = nameof(ChestOpens);
    public const string QuestStep = nameof(QuestStep);
    public const string QuestDone = nameof(QuestDone);

    public const string Gulp = nameof(Gulp);
    public const string Pickup = nameof(Pickup);
    public const string Coin = nameof(Coin);
    public const string DepositTick = nameof(DepositTick);
    public const string RoomOpens = nameof(RoomOpens);
    public const string BuildUp = nameof(BuildUp);
    public const string Door = nameof(Door);
    public const string Upgrade = nameof(Upgrade);
    public const string Reward = nameof(Reward);
    public const string CardDealt = nameof(CardDealt);
    public const string WorldWon = nameof(WorldWon);

    public const string Click = nameof(Click);
    public const string Denied = nameof(Denied);
    public const string PopupOpen = nameof(PopupOpen);
    public const string PopupClose = nameof(PopupClose);

    /// <summary>
    /// Here too the prefix is part of the text, as in "MusicSchool". A key put together from a bare
    /// world name would not match.
    /// </summary>
    public const string MusicSchool = nameof(MusicSchool);
    public const string MusicScrapYard = nameof(MusicScrapYard);
    public const string MusicLaboratory = nameof(MusicLaboratory);
    public const string MusicBoss = nameof(MusicBoss);
}
