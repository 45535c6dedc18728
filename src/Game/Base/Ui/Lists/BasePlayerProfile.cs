/*
 * Writes one base's data into three labels, for the rows of opponents and of attacks alike.
 */
namespace Grimhold.Base;

/// <summary>The name, the score and the level of a base.</summary>
public sealed class BasePlayerProfile : SceneComponent
{
    [Authored] public Label _nameLabel = null!, _countLabel = null!, _baseLevelLabel = null!;

    public void SetData(UserBaseRankedData? data)
    {
        // Null leaves the labels with their previous texts.
        if (data is null) return;

        _nameLabel.SetPlain(data.UserBase.PlayerBaseName);
        _countLabel.SetNumber(data.UserBase.PlayerScore);
        _baseLevelLabel.Text = LocaHelper.GetText("raid_base_level", data.UserBase.BaseLevel);
    }
}
