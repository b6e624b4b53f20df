using Marigold.Engine;

namespace Marigold.Game;

// Her clothes. A garment in one piece takes the place of shirt, trousers and skirt, and nobody wears trousers with a skirt.
public sealed partial class Human
{
    public void ChangeCostumeOnesie(int id, bool playAnimate)
    {
        costumes.shirtId = 0;
        costumes.pantId = 0;
        costumes.skirtId = 0;
        costumes.onesieId = Wear(CostumeType.Onesie, id);
        ShowCostume(playAnimate);
    }

    public void ChangeCostumeShirt(int id, bool playAnimate)
    {
        LeaveOnesie();
        costumes.shirtId = Wear(CostumeType.Shirt, id);
        ShowCostume(playAnimate);
    }

    public void ChangeCostumePant(int id, bool playAnimate)
    {
        LeaveOnesie();
        costumes.skirtId = Wear(CostumeType.Skirt, 0);
        costumes.pantId = Wear(CostumeType.Pant, id);
        ShowCostume(playAnimate);
    }

    public void ChangeCostumeSkirt(int id, bool playAnimate)
    {
        LeaveOnesie();
        costumes.pantId = Wear(CostumeType.Pant, 0);
        costumes.skirtId = Wear(CostumeType.Skirt, id);
        ShowCostume(playAnimate);
    }

    public void ChangeCostumeSock(int id, bool playAnimate)
    {
        costumes.sockId = Wear(CostumeType.Sock, id);
        ShowCostume(playAnimate);
    }

    public void ChangeCostumeShoe(int id, bool playAnimate)
    {
        costumes.shoeId = Wear(CostumeType.Shoe, id);
        ShowCostume(playAnimate);
    }

    public void ChangeCostumeUnderwear(int id, bool playAnimate)
    {
        costumes.underwearId = Wear(CostumeType.Underwear, id);
        ShowCostume(playAnimate);
    }

    /// <summary>Underwear shows where nothing is worn over it.</summary>
    public void RefreshUnderwear()
    {
        ShowUnder(costumes.underwearTopSprite, costumes.shirtCenterFrontSprite);
        ShowUnder(costumes.underwearBottomSprite, costumes.pantCenterFrontSprite);
    }

    private static void ShowUnder(Sprite? underwear, Sprite? over) =>
        underwear?.Object.SetActive(underwear.picture is not null && over?.Object.IsActiveSelf != true);

    private void SetUpStarterCostume()
    {
        if (costumes.randomCostumeOnInit)
        {
            ChooseRandomCostume();
        }
        ApplyCostumeIds();
    }

    private void ApplyCostumeIds()
    {
        if (costumes.onesieId != 0)
        {
            ChangeCostumeOnesie(costumes.onesieId, false);
        }
        else
        {
            ChangeCostumeShirt(costumes.shirtId, false);
            if (costumes.pantId == 0 && costumes.skirtId != 0)
            {
                ChangeCostumeSkirt(costumes.skirtId, false);
            }
            else
            {
                ChangeCostumePant(costumes.pantId, false);
            }
        }
        ChangeCostumeSock(costumes.sockId, false);
        ChangeCostumeShoe(costumes.shoeId, false);
        ChangeCostumeUnderwear(costumes.underwearId, false);
    }

    /// <summary>One piece or two, but never too little; socks, shoes and underwear may be missing.</summary>
    private void ChooseRandomCostume()
    {
        bool isOnePiece = Stage.Random.Range(0, 100) <= 49;
        bool isFemale = data.Gender == Gender.Female;
        costumes.onesieId = isOnePiece ? Any(CostumeType.Onesie, 1) : 0;
        costumes.shirtId = isOnePiece ? 0 : Any(CostumeType.Shirt, 1);
        costumes.skirtId = !isOnePiece && isFemale ? Any(CostumeType.Skirt, 1) : 0;
        costumes.pantId = !isOnePiece && !isFemale ? Any(CostumeType.Pant, 1) : 0;
        costumes.sockId = Any(CostumeType.Sock, 0);
        costumes.shoeId = Any(CostumeType.Shoe, 0);
        costumes.underwearId = Any(CostumeType.Underwear, 0);
    }

    private int Any(CostumeType kind, int first) =>
        Stage.Random.Range(first, HumanConfig.Costume.GetCostumeCount((int)AgeGroup, (int)kind));

    /// <summary>Puts on a garment, or nothing for a number that the catalogue of her age doesn't have.</summary>
    private int Wear(CostumeType kind, int id)
    {
        int known = id >= 0 && id < HumanConfig.Costume.GetCostumeCount((int)AgeGroup, (int)kind) ? id : 0;
        ShowLook(costumes.LayersOf(kind), HumanConfig.Costume.Get((int)AgeGroup, kind, known));
        RefreshUnderwear();
        return known;
    }

    private void LeaveOnesie()
    {
        if (costumes.onesieId != 0)
        {
            costumes.onesieId = Wear(CostumeType.Onesie, 0);
        }
    }

    private void ShowCostume(bool playAnimate)
    {
        if (playAnimate)
        {
            ShowChange(Shot.ChangeCostume, points.body);
        }
    }
}
