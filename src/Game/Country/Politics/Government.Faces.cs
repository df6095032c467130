using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>Keeps people apart who are seen together. Names and faces are few, so this only goes as far as they reach.</summary>
public sealed partial class Government
{
    private const int MostFacesTried = 100;

    private PoliticPerson CreateCandidate(MinistryType post, bool isGood)
    {
        var person = _world.GameFactory.CreateRandomPoliticPerson(post, isGood, governmentType, Now.Year, Now.Month, _country.countryConfig);
        var rivals = GetCandidates(post).Concat(realPoliticList).Append(allMinistersList[(int)post].minister).OfType<PoliticPerson>().ToList();
        // They may all sit in one cabinet.
        var names = allMinistersList.SelectMany(other => GetCandidates(other.ministryType).Append(other.minister)).Concat(realPoliticList).Select(other => other?.name).ToHashSet();
        DrawApart(person, post, (name, face) => names.Contains(name) ? 2 : rivals.Exists(rival => rival.name == name || rival.idImage == face) ? 1 : 0);
        return person;
    }

    /// <summary>Nobody has seen the leader of a computer country before he takes office. He is not taken for the last one, nor for one next door.</summary>
    private void LookUnlikeOthers(PoliticPerson leader)
    {
        var former = headOfState.minister;
        var facesAbroad = _country.Neighbours.Select(index => _world.Countries.GetCountry(index)?.government.headOfState.minister?.idImage).ToHashSet();
        DrawApart(leader, MinistryType.HeadOfState, (name, face) =>
            former is not null && (former.name == name || former.idImage == face) ? 2 : facesAbroad.Contains(face) ? 1 : 0);
    }

    /// <summary>Draws another name and face until nothing is confused, and takes what is confused least.</summary>
    private void DrawApart(PoliticPerson person, MinistryType post, Func<string, string, int> countConfusion)
    {
        var least = countConfusion(person.name, person.idImage);
        for (var attempt = 0; attempt < MostFacesTried && least > 0; attempt++)
        {
            // Few faces fit an age. Rather than have one face twice, somebody looks older or younger, by as little as will do.
            var yearsOff = attempt / 2;
            var (_, name, face) = _world.StaticData.GeneratePersonIdentity(_country.countryConfig, post, Now.Year - person.bio.birthYear + Dice.Looks.Range(-yearsOff, yearsOff + 1));
            if (countConfusion(name, face) is var confusion && confusion < least)
                (least, person.name, person.idImage) = (confusion, name, face);
        }
    }
}
