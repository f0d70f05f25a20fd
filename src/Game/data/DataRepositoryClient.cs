using System.Collections;

namespace Game;

/// <summary>How the design data reaches this client.</summary>
public static class DataRepositoryClient
{
    extension(DataRepository)
    {
        /// <summary>
        /// Fetches all sheets, once for each start of the game. Afterwards <see cref="DataRepository.IsComplete"/>
        /// says whether the game can go on.
        /// </summary>
        public static IEnumerator LoadData()
        {
            // The request carries the check sum of the data in force: none yet, or an outdated one would be refused.
            var data = new DataRepository();
            DataRepository.Use(data);
            yield return Api.LoadStaticData().OnResult((ok, reply) =>
            {
                if (ok) data.Apply(reply);
            });
            DataRepository.End();
        }
    }
}
