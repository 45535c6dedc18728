/*
 * Names the kinds of drink; their numeric values index arrays elsewhere, so the order matters.
 */
namespace Grimhold.Gameplay;

public enum PowerUpDrinkType
{
    Adrenaline,
    Magneto,
    Fire,
}
