using Zentar.Nakama.Server;

namespace Grimhold.Base;

/// <summary>The season and the rows of the league's table, as of the last sync.</summary>
public sealed class BaseLeaderboardUI : BaseRowsUI<BaseLeaderboardItemUI, BaseSignals.BaseLeaderboardSyncedSignal>
{
    [Authored] public Label _titleLabel = null!;

    [Inject] private readonly NakamaServer _nakama = null!;

    public override void ShowCached()
    {
        ShowRows(Cache.LeaderboardUsers, (row, entry) => row.SetData(entry, entry.UserId == _nakama.UserId));
        _titleLabel.SetPlain(Cache.SeasonId);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowCached();
    }
}

/// <summary>One base in the league's table.</summary>
public sealed class BaseLeaderboardItemUI : SceneComponent
{
    [Authored] public Label _nameLabel = null!, _positionLabel = null!, _ratingLabel = null!;
    [Authored] public MultiplierUI _multiplierLabel = null!;
    [Authored] public Image _bg = null!;
    [Authored] public Color _defaultColor = Color.White, _playerColor = Color.White;
    [Authored] public Image _rankBg = null!;

    /// <summary>The medals of the first ranks.</summary>
    [Authored] public List<Sprite> _rankBgs = [];

    public void SetData(LeaderboardPlayerData data, bool isPlayer)
    {
        _nameLabel.SetPlain(data.PlayerBaseName);
        _positionLabel.SetNumber(data.Rank);
        _ratingLabel.SetNumber(data.PlayerScore);
        _bg.Color = isPlayer ? _playerColor : _defaultColor;
        _rankBg.Sprite = _rankBgs.ElementAtOrDefault(data.Rank - 1);
        _rankBg.Enabled = _rankBg.Sprite is not null;

        // The index is the level of the base station, by which the profile counts too.
        _multiplierLabel.SetValue(BaseMultiplierUtil.GetBaseCurrentMultiplier(
            uint.CreateSaturating(data.BaseLevelIndex), uint.CreateSaturating(data.PlayerScore)));
    }
}
